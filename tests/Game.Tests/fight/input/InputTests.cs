using System.Numerics;

namespace Clankdown.Tests;

public sealed class InputTests : FightTest
{
    readonly List<eCharacterState> _asked = [];

    SwipeInputBuffer Buffer => Teams.Input;

    [Theory]
    [InlineData("left 1", "LP1")]                                               // a click strikes before it ends
    [InlineData("left 70, none 1", "LP1")]                                      // and its end says nothing more
    [InlineData("left 70, right 3, none 1, left 1, none 1", "LP1 HP1 LP1")]
    [InlineData("left 1, right 3, up 1, none 1", "LP1 HP1")]             // one drag, one code
    [InlineData("left 1, right 3, back 3, right 3, none 1", "LP1 HP1 HP1 HP1")]
    [InlineData("left 1, slowly 30, none 1", "LP1 HP1")]
    [InlineData("left 1, up 3, none 1", "LP1")]                                 // up counts in quick-time events only
    [InlineData("left 1, right 1, none 1", "LP1 HP1")]                   // however quick
    [InlineData("J 1, none 1, K 1, none 1", "LP1 HP1")]
    [InlineData("Up 1, none 1, Left 1, none 1", "HP1 HP1")]       // each arrow key is a heavy blow
    public void Mouse_and_keys_ask_for_the_same_blows(string hands, string blows)
    {
        Fight();
        Listen();
        Play(hands);
        Assert.Equal(blows, string.Join(' ', _asked));
    }

    /// <summary>The light blow with which a drag begins is taken back before it lands, wherever it stands in a combo.</summary>
    [Theory]
    [InlineData("left 1, none 20", "LP1")]
    [InlineData("left 1, right 3, none 1", "HP1")]
    [InlineData("left 5, right 3, none 1", "HP1")]
    [InlineData("left 1, right 3, none 30, left 1, right 3, none 30, left 1, right 3, none 1", "HP1 HP2 HP3")]
    [InlineData("left 1, none 15, left 1, none 15, left 1, right 3, none 1", "LP1 LP2 HP1")]
    [InlineData("left 30, right 3, none 1", "LP1 HP1")]                         // it has landed: the drag is the next blow
    public void A_click_strikes_at_once_and_a_drag_strikes_heavily(string hands, string landed)
    {
        Fight("bubbles", "mrsmashy");
        List<eCharacterState> taken = [];
        Play("left 1");
        Run(1);
        Assert.Equal(eCharacterState.LP1, Player.state);
        Play("none 90");
        ClipRun? last = Rival.animState;
        int begun = 0;
        Heard = () =>
        {
            if (Rival.state.IsHitReaction() && Rival.animState != last)
                taken.Add(Player.state);
            last = Rival.animState;
            begun = Math.Max(begun, Teams.PlayerModel.CombosWithoutPause);
        };
        Play(hands + ", none 120");
        Assert.Equal(landed, string.Join(' ', taken));
        Assert.Equal(taken.Count(blow => blow is eCharacterState.LP1 or eCharacterState.HP1), begun);       // rivals learn nothing from a blow that was taken back
    }

    [Fact]
    public void Touch_that_begins_on_a_button_gives_the_robot_no_command()
    {
        Fight();
        Listen();
        new Node("button").Add<HitBox>().Size = new Vector2(100);
        Play("left 1, none 1, left 1, right 4, none 1");
        Assert.Empty(_asked);
    }

    [Theory]
    [InlineData("left 1, up 3, right 3, none 1", SwipeDirection.Up)]            // the first direction of a drag stays
    [InlineData("left 1, right 3, none 1", SwipeDirection.Right)]
    [InlineData("J 1, none 1", SwipeDirection.Tap)]
    [InlineData("K 1, none 1", SwipeDirection.Tap)]                             // each key of the fight is a press like any other
    [InlineData("left 1, right 3, none 1", SwipeDirection.Tap)]
    [InlineData("L 9, none 1", SwipeDirection.Tap)]
    [InlineData("both 9, none 1", SwipeDirection.Tap)]
    public void A_quick_time_event_takes_all_codes_for_itself(string hands, SwipeDirection counted)
    {
        Fight();
        QTEventManager events = Teams.QuickTime;
        events.Begin(Player, "QTESpecial" + counted, seconds: 1);
        Run(2);
        Play(hands);
        Assert.Equal(events.All[events.CurrentKey].m_progressValue * events.GetCurveValue(0), events.InputPercentage, 0.001f);
        Assert.Equal(eCharacterState.Stance, Player.state);
    }

    [Fact]
    public void After_a_guard_that_was_up_when_an_event_began_the_next_tap_counts()
    {
        Fight();
        Play("both 3");
        Teams.QuickTime.All["QTESpecialTap"].m_progressValue = 0.12f;
        Teams.QuickTime.Begin(Player, "QTESpecialTap", seconds: 1);
        Run(2);
        Play("none 2, left 1, none 1");
        Assert.InRange(Teams.QuickTime.InputPercentage, 0.1f, 0.2f);
    }

    [Fact]
    public void Presses_within_their_windows_continue_a_combo_and_late_ones_begin_anew()
    {
        Fight();
        Buffer.Close(1);
        Tap();                                  // too early
        Run(70);
        Assert.Equal("LP1 LP2 LP1", Blows($"J 1, none {Steps(eCharacterState.LP1) - 3}, J 1, none {Steps(eCharacterState.LP2) + 4}, J 1, none 60"));

        static int Steps(eCharacterState blow) => (int)(SwipeInputBuffer.SecondsAfter(blow) / (float)Clock.StepSeconds);
    }

    [Fact]
    public void Guarding_clears_the_queued_blows()
    {
        Fight();
        Tap();
        Run(3);
        Tap();
        Run(5);
        Tap();
        Run(5);
        Hands = new Hands(default, Left: false, Right: true);
        Until(() => Player.state == eCharacterState.UpperBlock);
        Assert.Empty(Buffer.Waiting);
    }

    [Theory]
    [InlineData("L 20, none 1, J 1")]
    [InlineData("L 20, none 2, J 1")]
    [InlineData("L 20, none 4, J 1")]
    [InlineData("both 20, none 2, J 1")]
    [InlineData("L 20, LJ 1, L 1")]                 // the guard is still held
    [InlineData("both 20, all 3, both 1")]
    [InlineData("both 20, all 3, left 3, none 1")]
    [InlineData("left 3, all 3, both 1")]           // it comes before the click has ended
    public void Blow_pressed_right_after_the_guard_is_performed(string hands)
    {
        Fight();
        Play(hands);
        Until(() => Player.state == eCharacterState.LP1, atMost: 18);
    }

    [Fact]
    public void A_combo_goes_on_although_the_guard_is_held_and_then_the_guard_is_up_again()
    {
        Fight();
        Play("L 20, LJ 3, L 9, LJ 3, L 9, LJ 3");
        foreach (eCharacterState state in (eCharacterState[])[eCharacterState.LP2, eCharacterState.LP3, eCharacterState.UpperBlock])
            Until(() => Player.state == state, atMost: 120);
    }

    [Fact]
    public void Three_quick_blows_that_land_come_before_the_guard_that_was_pressed_behind_them()
    {
        Fight();
        Play("J 1, none 8, J 1, none 8, J 1, none 2, L 1");
        Hands = new Hands(Keys: [FightKeys.Guard]);
        Until(() => Player.state == eCharacterState.LP3, atMost: 60);
        Until(() => Player.state == eCharacterState.UpperBlock, atMost: 120);
    }

    /// <summary>A combo that has begun may go on, but no other begins.</summary>
    [Theory]
    [InlineData("J", eCharacterState.LP1)]
    [InlineData("K", eCharacterState.HP1)]
    public void Whoever_has_hammered_a_key_and_stops_also_stops_striking(string key, eCharacterState first)
    {
        Fight();
        for (int i = 0; i < 40; i++)
            Play($"{key} 2, none 3");
        Run(20);
        for (int i = 0; i < 300; i++)
        {
            eCharacterState before = Player.state;
            Run(1);
            Assert.False(Player.state == first && before != first, $"{first} begins {i + 20} steps after the last press");
        }
    }

    /// <summary>However busy it was, and whatever was pressed before.</summary>
    [Theory]
    [InlineData(eCharacterState.LP1Reaction)]
    [InlineData(eCharacterState.HP2Reaction)]
    [InlineData(eCharacterState.GetUpBack)]
    [InlineData(eCharacterState.GetIn)]
    [InlineData(eCharacterState.HP3)]
    [InlineData(eCharacterState.LP4)]
    public void The_last_press_before_the_robot_is_free_counts(eCharacterState busy)
    {
        Fight();
        foreach ((string key, eCharacterState blow) in (ReadOnlySpan<(string, eCharacterState)>)[("J", eCharacterState.LP1), ("K", eCharacterState.HP1)])
        {
            Player.SetState(busy, 0);
            Play("J 2, none 2, J 2, none 2, K 2");
            Until(() => Player.ReadyTime - Player.animState!.Time < 0.2f);
            Play($"none 1, {key} 2");
            Until(() => Player.bIsReadyToAct);
            Until(() => Player.state == blow, atMost: 1);
            Until(() => Player.state == eCharacterState.Stance);
            Buffer.Drop();          // the next blow begins a combo
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Click_in_one_of_the_last_steps_before_the_robot_is_free_counts(int steps)
    {
        Fight();
        Player.SetState(eCharacterState.HP2Reaction, 0);
        Until(() => Player.ReadyTime - Player.animState!.Time < (steps + 0.5f) / 60);
        Play("left 2, none 1");
        Until(() => Player.state == eCharacterState.LP1, atMost: 5);
    }

    [Theory]
    [InlineData("J 2, none 1, K 2", "LP1 HP1")]
    [InlineData("J 2, none 25, K 2", "LP1 HP1")]
    [InlineData("K 2, none 1, J 2", "HP1 LP1")]
    [InlineData("K 2, none 25, L 3, J 2", "HP1 LP1")]              // a guard that never went up changes nothing
    [InlineData("K 2, none 45, J 2", "HP1 LP1")]
    [InlineData("J 2, none 8, J 2, none 8, K 2, none 25, K 2, none 35, J 2", "LP1 LP2 HP1 HP2 LP1")]
    [InlineData("K 2, none 2, J 2, none 2, K 2, none 2, J 2, none 2, K 2, none 2, J 2", "HP1 LP1")]       // of what was hammered only the last is meant
    public void Light_and_heavy_blows_lead_into_each_other(string hands, string blows)
    {
        Fight("tyrant");
        Assert.Equal(blows, Blows(hands + ", none 150"));
    }

    [Fact]
    public void Whoever_hammers_through_the_arrow_begins_the_next_combo_at_its_beginning()
    {
        Fight();
        Assert.StartsWith("LP1 LP2 LP3 LP1 LP2 LP3 LP1", Blows(string.Join(", ", Enumerable.Repeat("J 3, none 6", 60))), StringComparison.Ordinal);
    }

    /// <summary>Writes down each press, and keeps the robot from following it.</summary>
    void Listen() => Heard = () =>
    {
        _asked.AddRange(Buffer.Waiting.Select(press => press.Blow));
        Buffer.Drop();
    };

    Action Heard { get; set; } = () => { };

    /// <summary>What the robot makes of it.</summary>
    string Blows(string hands)
    {
        List<eCharacterState> seen = [];
        ClipRun? last = null;
        Heard = () =>
        {
            if (Player.state.IsBlow() && Player.animState != last)
                seen.Add(Player.state);
            last = Player.animState;
        };
        Play(hands);
        return string.Join(' ', seen);
    }

    /// <summary>"left 3" holds the left button for three steps; right, back and up move it meanwhile.</summary>
    void Play(string hands)
    {
        Vector2 at = default;
        foreach (string[] part in hands.Split(", ").Select(part => part.Split(' ')))
            for (int i = 0; i < int.Parse(part[1]); i++)
            {
                at += part[0] switch { "right" => new(30, 0), "slowly" => new(4, 0), "back" => new(-30, 0), "up" => new(0, 30), _ => default };
                Hands = part[0] switch
                {
                    "none" => new(at),
                    "both" => new(at, false, true),
                    "all" => new(at, true, true),
                    "J" or "K" or "L" or "LJ" =>
                        new(at, false, false, [.. part[0].Select(key => key switch { 'J' => FightKeys.Light, 'K' => FightKeys.Heavy, _ => FightKeys.Guard })]),
                    "Up" or "Left" => new(at, Keys: [Enum.Parse<Key>(part[0])]),
                    _ => new(at, true),
                };
                Run(1);
                Heard();
            }
    }
}
