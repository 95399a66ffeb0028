/*
 * Checks the sounds and the music by reading what would go to the speakers and measuring its power
 * per ear. Hear moves the sound on, while Frames and Seconds move the game, so a change made in
 * the game needs a frame first and then some hearing before it can be measured. Tests that listen
 * set Speakers.Exist before they play anything.
 */
using Brelvo.Engine.Sound;
using Brelvo.Engine.Sound.Band;
using Brelvo.Engine.Sound.Signal;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class SoundTests : Fresh
{
    /// <summary>What both ears hear in the next so many seconds, as the mean power.</summary>
    static (float Left, float Right) Hear(float seconds)
    {
        // The buffer holds a hundredth of a second, left and right in turn, so Hear(1) reads it a
        // hundred times. The time must be above zero, or the mean would divide by zero.
        var (power, count, samples) = (Vector2.Zero, 0, new float[2 * Clip.Rate / 100]);
        for (; count < seconds * 100; count++)
        {
            Speakers.Read(samples);
            for (int i = 0; i < samples.Length; i += 2) power += new Vector2(samples[i] * samples[i], samples[i + 1] * samples[i + 1]);
        }
        power /= count * samples.Length;
        return (power.X, power.Y);
    }

    [Fact]
    public void Every_sound_and_every_song_can_be_made_and_none_is_too_loud()
    {
        var book = Sounds.Recipes.Value;
        // The effects are rendered on several threads at once, so Render must not keep changing
        // state that the calls share.
        Parallel.ForEach(book.Effects, name =>
        {
            var take = book.Render(name);
            var (left, right) = (new float[take.Length], new float[take.Length]);
            take.AddTo(left, right, 0, (1, 1), (1, 1));
            // The lower bound finds a sound that came out silent, the upper one leaves some room
            // below full level.
            Assert.InRange(left.Concat(right).Max(MathF.Abs), .01f, .9f);
        });
        var songs = Engine.Assets.DataFile.Read<Dictionary<string, string[]>>("music/playlists.jsonc").SelectMany(p => p.Value).Distinct().ToList();
        var music = new MusicBook(book);
        // Assert.All passes on an empty list, so an unread playlist has to be caught here.
        Assert.NotEmpty(songs);
        // Length over rate gives seconds, so each song lasts between one and five minutes.
        Assert.All(songs, song => Assert.InRange(music.Open(song).Length / Clip.Rate, 60, 300));
    }

    [Fact]
    public void A_sound_is_heard_once_from_where_it_is_and_as_loud_as_the_player_wants()
    {
        Speakers.Exist = true;
        Scenes.Current.Add(new SceneObject { Components = { new Camera() } });
        Sounds.PlayAt("Laser explosion", new Vector3(10, 0, 0));
        var near = Hear(.2f);
        Assert.True(near.Right > 3 * near.Left && near.Left > 0, $"{near}");
        // Lets the explosion die away, after which silence proves that it does not repeat.
        Hear(8);
        Assert.Equal((0, 0), Hear(.1f));

        Sounds.PlayAt("Laser explosion", new Vector3(100, 0, 0));
        // Ten times as far away. If loudness falls with the distance, the power is a hundredth,
        // which lies well inside these bounds.
        Assert.InRange(Hear(.2f).Right, near.Right / 10000, near.Right / 10);
        Hear(8);
        Sounds.Volume = 0;
        Sounds.Play("Win");
        Assert.Equal((0, 0), Hear(.1f));
    }

    [Fact]
    public void A_group_pauses_and_goes_on()
    {
        Speakers.Exist = true;
        Sounds.Play("jump charge");
        Assert.True(Hear(.5f).Left > 0);
        Sounds.Pause("jump charge");
        // The pause needs a moment to take hold, so this first bit is not measured.
        Hear(.01f);
        Assert.Equal((0, 0), Hear(1));
        Sounds.Resume("jump charge");
        Assert.True(Hear(.5f).Left > 0);
    }

    [Fact]
    public void A_series_climbs_and_begins_anew_after_a_pause()
    {
        var combo = new SoundGroup("Combo step", Sounds.Recipes.Value);
        var first = combo.Next();
        Assert.NotSame(first, combo.Next());
        // Four seconds without a step end the series, so the next sound is the first one again.
        Seconds(4);
        Assert.Same(first, combo.Next());
    }

    [Fact]
    public void A_steady_sound_follows_the_game_without_an_end_until_its_owner_ends()
    {
        Speakers.Exist = true;
        Scenes.Current.Add(new SceneObject { Components = { new Camera() } });
        var wind = Live(new SteadySound("Wind"));
        (float Left, float Right) At(float speed)
        {
            (wind["speed"], wind["air"]) = (speed, 1);
            Frames(1);
            // Gives the sound a second to settle at the new speed before it is measured.
            Hear(1);
            return Hear(8); // longer than it was recorded
        }
        Assert.Equal((0, 0), At(0));
        var slow = At(30);
        // Twice the speed must give more than four times the power.
        Assert.True(slow.Left > 0 && At(60).Left > 4 * slow.Left);
        wind.Object.Position = new(20, 0, 0);
        var beside = At(60);
        Assert.True(beside.Right > 4 * beside.Left);
        wind.Object.Destroy();
        Frames(2);
        // Skips what may still be heard while the sound ends.
        Hear(1);
        Assert.Equal((0, 0), Hear(.1f));
    }

    [Fact]
    public void Without_speakers_sounds_are_still_told_and_a_wrong_name_is_an_error()
    {
        var played = new List<string>();
        Sounds.Played.Add(played.Add);
        Sounds.Play("Win");
        Sounds.Play("Wim");
        // The wrong name must not be told as played, it shows up just as an error.
        Assert.Equal(["Win"], played);
        Assert.Equal("There is no sound \"Wim\".", Assert.Single(Errors));
    }

    [Fact]
    public void Music_plays_while_it_is_made_and_fades_when_stopped()
    {
        Speakers.Exist = true;
        Music.Play("Menu");
        Frames(1);
        float heard = 0;
        // The song is made in the background in real time, so the test really sleeps, at most a
        // hundred times, and stops at the first sound it hears.
        for (int i = 0; i < 100 && heard == 0; i++) { Thread.Sleep(50); heard = Hear(.5f).Left; }
        Assert.True(heard > 0);
        Music.Stop();
        // The fade has to be over within two seconds.
        Hear(2);
        Assert.Equal((0, 0), Hear(.5f));
    }
}
