/*
 * Plays tweens and sequences and compares what they changed after a counted number of frames.
 * xUnit builds the class anew for each test, so the constructor gives each one a fresh _owner to
 * play on. The tests move time with Frames(count, seconds), and with linear easing an expected
 * value is simply the share of the duration that has passed.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class TweenTests : Fresh
{
    sealed class Owner : Component;

    readonly Owner _owner;

    public TweenTests() => _owner = Live(new Owner());

    [Fact]
    public void A_sequence_is_built_once_and_runs_the_same_every_time()
    {
        var thing = _owner.Object;
        var told = "";
        var pop = new Sequence
        {
            Tweens.Scale(thing, new(2), .5f, Ease.Linear),
            () => told += "big ",
            Tweens.Scale(thing, new(1), .5f, Ease.Linear),
            { .25f, Tweens.Move(thing, new(4, 0, 0), .5f, Ease.Linear) },
        };
        // After .5 s the first scaling is done (2) and the move, begun at .25 s, is half through:
        // .25 / .5 of 4 is 2. The sequence lasts 1 s, so 1.1 s see it ended.
        for (int i = 0; i < 2; i++)
        {
            // The move starts from where the thing is; without this the second run would begin at
            // 4 and not pass 2.
            thing.LocalPosition = default;
            pop.Play(_owner);
            Frames(5, .1f);
            Assert.Equal((2, 2), (thing.LocalScale.X, MathF.Round(thing.LocalPosition.X, 3)));
            Frames(6, .1f);
            Assert.Equal((1, 4), (thing.LocalScale.X, thing.LocalPosition.X));
            Assert.False(pop.IsPlaying);
        }
        Assert.Equal("big big ", told);
    }

    [Fact]
    public void Rounds_begin_anew_or_return()
    {
        string there = "", wave = "";
        // Both entries change the same value: a new round must begin with the first one's start.
        new Sequence
        {
            Tweens.Value(0, 2, .2f, v => there += $" {v:0}", Ease.Linear),
            Tweens.Value(2, 4, .2f, v => there += $" {v:0}", Ease.Linear),
        }.Repeat(2)
            .Play(_owner);
        var back = Tweens.Value(0, 2, .2f, v => wave += $" {v:0}", Ease.Linear).Repeat(2, returns: true).Play(_owner);
        Frames(9, .1f);
        // The "2 0" after the first 4 is the rewind: the later entry goes back to its start first,
        // the earlier one last, so the round begins at 0.
        Assert.EndsWith(" 4 2 0 1 2 2 3 4", there);
        Assert.Equal(" 0 1 2 2 1 0", wave);
        Assert.False(back.IsPlaying);
    }

    [Fact]
    public void Tweens_pause_stop_by_target_and_end_with_their_owner()
    {
        var value = 0f;
        var fade = Tweens.Value(0, 1, 1, v => value = v, Ease.Linear).Play(_owner);
        var move = new Sequence { Tweens.Move(_owner.Object, Vector3.One, 1) }.Play(_owner);
        Frames(2, .1f);
        fade.IsPaused = true;
        // Stops the move by the thing it changes. The fade has the same owner but survives, as its
        // going on to .3 shows.
        Tween.Stop(_owner.Object);
        Frames(2, .1f);
        Assert.Equal((.2f, false), (value, move.IsPlaying));
        fade.IsPaused = false;
        // A disabled owner does not hold its tweens up: the fade still gains .1 here.
        _owner.Enabled = false;
        Frames(1, .1f);
        Assert.Equal(.3f, value, 3);
        _owner.Destroy();
        Frames(3, .1f);
        Assert.Equal(.4f, value, 3); // the frame in which it was destroyed still counts
    }

    [Fact]
    public void A_scene_takes_its_tweens_along_but_no_others()
    {
        var lasting = Scenes.Lasting.Add(new SceneObject()).Add(new Owner());
        var (here, above) = (Tweens.Value(0, 1, 1, _ => { }).Play(_owner), Tweens.Value(0, 1, 1, _ => { }).Play(lasting));
        Tween.StopAll(Scenes.Current);
        Assert.Equal((false, true), (here.IsPlaying, above.IsPlaying));
    }

    [Fact]
    public void A_punch_comes_to_rest_and_a_counter_tells_each_number_once()
    {
        var thing = _owner.Object;
        var punch = Tweens.Punch(thing, new(.5f), .5f);
        var numbers = new List<long>();
        punch.Play(_owner);
        Tweens.Count(0, 3, 1, numbers.Add, Ease.Linear).Play(_owner);
        Frames(1, .05f);
        Assert.True(thing.LocalScale.X > 1.2f);
        // Ending at exactly 1 needs the second punch to swing around the resting scale, not around
        // the enlarged one it finds.
        punch.Play(_owner); // hit again in the middle of it
        Frames(60);
        Assert.Equal(Vector3.One, thing.LocalScale);
        Assert.Equal([0, 1, 2, 3], numbers);
    }
}
