using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Over each racer whom one sees stands who he is, readable at any distance. One canvas holds all, so it is one order to the graphics card.</summary>
public sealed class RacerNames : Component
{
    /// <summary>Metres from the middle of the body to its name, and how far away the name is smaller.</summary>
    const float Above = 1.05f, Far = 60;
    const float Smallest = .8f;

    readonly Canvas _canvas = new() { Order = -2 };
    readonly List<NameTag> _tags = [];

    protected override void OnAwake()
    {
        Object.Add(_canvas);
        _canvas.Painted = Place;
    }

    protected override void OnEnable() => Listen(MultiplayerEventsManager.OnNetworkPlayerDespawned, player => Remove(_tags.Find(t => t.Player == player)));

    protected override void OnLateUpdate()
    {
        if (MultiplayerController.Race is not { } race) return;
        foreach (var player in race.NetworkPlayersList)
        {
            var tag = _tags.Find(t => t.Player == player);
            if (tag == null && player.CharacterVisual.IsVisible) _tags.Add(tag = (NameTag)_canvas.Add(new NameTag(player)));
            tag?.SetActive(player.CharacterVisual.IsVisible && !SaveSettingsValues.IS_HIDE_HUD);
            tag?.Show();
        }
    }

    void Remove(NameTag? tag)
    {
        if (tag == null) return;
        _tags.Remove(tag);
        tag.Destroy();
    }

    // While drawing, when the camera has moved: a name that lags behind its owner trembles.
    void Place(Painter painter)
    {
        if (Camera.Main is not { } camera) return;
        var view = camera.View;
        foreach (var tag in _tags)
        {
            var away = tag.Player.Object.Position + Vector3.UnitY * Above - view.Eye;
            var seen = view.OnPicture(away);
            tag.Distance = seen.Z > .5f ? away.Length() : float.MaxValue;
            tag.Zoom = 1 - (1 - Smallest) * Math.Clamp(away.Length() / Far, 0, 1);
            tag.At = new Vector2(seen.X, 1 - seen.Y) * _canvas.Size - new Vector2(tag.Size.X / 2, tag.Size.Y);
        }
        _tags.Sort((a, b) => a.Distance.CompareTo(b.Distance));
        for (int i = 0; i < _tags.Count; i++)
        {
            var tag = _tags[i];
            // Who is farther away stands higher. Each nearer name is passed once at the most.
            for (int passed = 0; passed < i && NearerBehind(i) is { } nearer; passed++) tag.At = tag.At with { Y = nearer.At.Y - tag.Size.Y };
            tag.LocalPosition = tag.IsSeen ? new(tag.At, 0) : new(-9999);
        }
    }

    /// <summary>A nearer name that this one covers.</summary>
    NameTag? NearerBehind(int number)
    {
        if (_tags[number].IsSeen)
            for (int i = 0; i < number; i++) if (_tags[i].IsSeen && _tags[number].Covers(_tags[i])) return _tags[i];
        return null;
    }
}

/// <summary>A racer's name in his colour, with his roles, his likes, and a mark while he stands still. A plate keeps it readable before any sky.</summary>
sealed class NameTag : Row
{
    readonly Label _likes = new() { Style = Theme.Type.CaptionStrong, HasShadow = true };
    readonly Row _liked;
    readonly Icon _pause = new("pause") { IsSmall = true };

    public NameTag(NetworkPlayer player)
    {
        (Player, Gap, Place, Padding) = (player, Theme.Space.X1, Anchor.TopLeft, new(Theme.Space.X2, 1));
        Add(_pause);
        foreach (var role in Role.Of(player.State)) Add(role.Mark());
        Add(new Label { Text = player.PlayerName, Style = Theme.Type.Label, Tone = player.GetPlayerColor(), HasShadow = true });
        Add(_liked = new Row { Gap = 2, Children = { new Icon("like") { IsSmall = true, Tone = GameTheme.Of(CurrencyType.Likes).Tone }, _likes } });
    }

    public NetworkPlayer Player { get; }
    public float Distance { get; set; }
    public Vector2 At { get; set; }
    /// <summary>Behind the eye places mean nothing.</summary>
    public bool IsSeen => ActiveSelf && Distance < float.MaxValue;

    public bool Covers(NameTag other) => MathF.Abs(At.Y - other.At.Y) < Size.Y * .8f && At.X < other.At.X + other.Size.X && other.At.X < At.X + Size.X;

    public void Show()
    {
        _pause.SetActive(Player.State.PlayerGameplayState == NetworkPlayerGameplayState.Pause);
        _liked.SetActive(Player.LikesCollected > 0);
        _likes.Write($"{Player.LikesCollected}");
    }

    protected override void Paint(Painter painter) => painter.Box(new(default, Size), Theme.Surface.HudPlate, Theme.Radius.Small);
}
