/*
 * Tests the race chat with a local racer and a second one, on a clock set by hand. Lines of the
 * player enter through InputSubmitted, whose result tells whether the line was taken. Lines of
 * others arrive as a network call or directly as a game event, and the last test uses the real
 * keys. Results are read from the controller's list of lines, where refusals and news of the game
 * appear too.
 */
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Chat;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;

namespace Brelvo.Tests;

public sealed class ChatTests : RaceRoom
{
    readonly NetworkPlayer _me, _other;

    public ChatTests()
    {
        (_me, _other) = (Racer(0), Racer(1));
        Now(new(2030, 1, 1));
        Frames(1);
        Play(Level(2));
    }

    static ChatController Chat => ChatController.Instance!;
    static string Last => Chat.Lines[^1].Text;
    static ChatBox Panel => Canvases.All.SelectMany(Below).OfType<ChatBox>().Single();

    [Fact]
    public void A_line_goes_out_when_it_is_short_enough_polite_and_not_too_soon()
    {
        var sent = new List<string>();
        MultiplayerEventsManager.OnSubmitChatMessage.Add(sent.Add);
        Assert.False(Chat.InputSubmitted(new('a', 250)));
        // 200 characters are fewer than the 249 accepted below, but in UTF-8 they take 600 bytes
        // against 498, so the count of characters alone does not decide.
        Assert.False(Chat.InputSubmitted(new('跑', 200))); // more than one message of the network holds
        Assert.Empty(sent);
        Assert.True(Chat.InputSubmitted(new('я', 249)));
        // The gap is 5 s after an accepted line: at 4.9 s the rest is shown rounded up to 1 s, at
        // 5.1 s the next line passes.
        Seconds(4.9f);
        Assert.False(Chat.InputSubmitted("again"));
        Assert.Contains("in 1 s", Last);
        Seconds(.2f);
        // Tags and braces must arrive as typed; a line used as a format string would lose or choke
        // on the {0}.
        Assert.True(Chat.InputSubmitted("<b>{0}</b>"));
        Assert.Equal([new('я', 249), "<b>{0}</b>"], sent);
        Assert.Equal((_me.PlayerName, "<b>{0}</b>"), (Chat.Lines[^1].From!.Name, Last));
    }

    [Fact]
    public void Who_writes_without_end_is_heard_as_often_as_the_rules_allow()
    {
        int before = Chat.Lines.Count;
        void Write() { for (int i = 0; i < 50; i++) Calls(1, _other, "RPC_SendChatMessage", $"{i}"); }
        Write();
        // Of 50 calls at once the first four, "0" to "3", are heard and the others are dropped.
        // After 5.1 s one more is allowed, so the second burst adds just its "0".
        Assert.Equal((before + 4, "3"), (Chat.Lines.Count, Last));
        Seconds(5.1f);
        Write();
        Assert.Equal((before + 5, "0"), (Chat.Lines.Count, Last));
    }

    [Fact]
    public void Rude_words_close_the_chat_for_longer_each_time_also_over_a_restart()
    {
        var now = new DateTime(2030, 1, 1);
        // The ban grows by 720 s each time: 720, 1440 and, at the end of this test, 2160.
        foreach (int seconds in new[] { 720, 1440 })
        {
            // The rude line itself returns true; the ban shows at the next line.
            Assert.True(Chat.InputSubmitted("What a SHITTY ramp"));
            Seconds(1);
            // Both values are read back from what was saved, as after a restart, so a ban kept in
            // memory alone would fail here.
            SaveMultiplayerValues.CHAT_BAN_COUNT = SaveManager.LoadFromCache(nameof(SaveMultiplayerValues.CHAT_BAN_COUNT), 0);
            SaveMultiplayerValues.LAST_TIME_CHAT_BAN = SaveManager.LoadFromCache(nameof(SaveMultiplayerValues.LAST_TIME_CHAT_BAN), default(DateTime));
            Now(now += TimeSpan.FromSeconds(seconds - 1));
            Assert.False(Chat.InputSubmitted("sorry"));
            Assert.Contains("00:00:01", Last);
            Now(now += TimeSpan.FromSeconds(1));
        }
        Assert.True(Chat.InputSubmitted("hello"));

        Now(now.AddYears(1)); // by a clock that is wrong
        Seconds(5);
        Assert.True(Chat.InputSubmitted("What a shitty clock"));
        Now(now);
        // The ban was set a year ahead of this time. It still holds after the clock is put right,
        // but ends 2160 s from now and not a year later.
        Assert.False(Chat.InputSubmitted("sorry"));
        Now(now.AddSeconds(2160));
        Assert.True(Chat.InputSubmitted("hello"));
    }

    [Fact]
    public void The_game_tells_who_comes_goes_and_likes_and_the_oldest_lines_make_room()
    {
        var third = Racer(2);
        Frames(1);
        Assert.Contains(third.PlayerName, Last);
        MultiplayerEventsManager.GetLike(third, _me);
        Assert.Null(Chat.Lines[^1].From);
        int before = Chat.Lines.Count;
        var likes = Live(new LikesCase { Network = _other.Network });
        for (int i = 0; i < 5; i++) MultiplayerEventsManager.LikesCaseSpawned(likes);
        Assert.Equal(before + 1, Chat.Lines.Count); // what happens on the way pushes no words away
        for (int i = 0; i < 150; i++) MultiplayerEventsManager.GetChatMessage($"{i}", _other);
        // All 150 messages count as unread though the list keeps no more than 99 lines.
        Assert.Equal((99, "149", 150), (Chat.Lines.Count, Last, Chat.Unread));
    }

    [Fact]
    public void One_key_leads_to_the_chat_and_back_and_letters_belong_to_the_line()
    {
        Press(Key.Enter);
        Assert.True(Gate.IsPaused && Panel.Field.IsFocused);
        // The letter comes both as text and as a key press, as from a real keyboard, so a key with
        // a meaning in the game must not end the pause while the field is focused.
        foreach (char letter in "up") { Devices.Type(letter); Press(Enum.Parse<Key>($"{letter}", true)); }
        Assert.Equal(("up", true), (Panel.Field.Text, Gate.IsPaused));
        Press(Key.Enter);
        Assert.Equal(("up", "", true), (Last, Panel.Field.Text, Gate.IsPaused));
        int lines = Chat.Lines.Count;
        Press(Key.Enter); // nothing more to say
        Assert.Equal((false, lines), (Gate.IsPaused, Chat.Lines.Count));
        foreach (bool opens in new[] { true, false })
        {
            Press(Key.PadSelect);
            Assert.Equal(opens, Gate.IsPaused);
        }
        Assert.Equal([], Errors);
    }
}
