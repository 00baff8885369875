/*
 * Plays combos against a rival without a mind and checks, at 60 steps a second, when either robot
 * can act or guard again. Swing brings the player into LP3, after which tests look for the arrow
 * of the quick-time event or its absence. Take feeds input at a fixed rhythm and lists the rival's
 * states up to its first guard. BackToMarks comes between two rounds of one fight, since blows
 * shift the robots and leave them in other states.
 */
namespace Clankdown.Tests;

public sealed class ComboTests : FightTest
{
    // one robot of each style: brawler, fencer, shieldhand, wrecker, wrestler, acrobat, gunslinger, trickster, channeler
    public static TheoryData<string> Styles => ["bubbles", "ronin", "secutor", "tyrant", "oyabun", "kawaii", "hazmat", "duhh", "anubis"];

    [Theory, MemberData(nameof(Styles))]
    public void Three_taps_or_three_swipes_leave_no_gap_for_a_guard(string robot)
    {
        Fight(robot, "mrsmashy");
        // Take stops at the first guard, so a gap after the second blow would give a shorter list.
        // The reactions come from the player's own frame data, which lets styles differ in them.
        Assert.Equal($"{Reactions(eCharacterState.LP1, eCharacterState.LP2, eCharacterState.LP3)} UpperBlock", Take(Tap));
        BackToMarks();
        Rival.m_objHealthSystem.CurrentHealth = Rival.m_objHealthSystem.MaxHealth;
        Assert.Equal($"{Reactions(eCharacterState.HP1, eCharacterState.HP2, eCharacterState.HP3)} GetUpBack UpperBlock", Take(Swipe));

        string Reactions(params eCharacterState[] blows) => string.Join(' ', blows.Select(blow => Player.animInfoList[(int)blow]!.opponentReactionState));
    }

    [Theory, MemberData(nameof(Styles))]
    public void Guarded_blows_give_no_large_frame_advantage_and_strong_ones_a_disadvantage(string robot)
    {
        Fight(robot, "bubbles");
        // The event that AddQuickTimeEvents put on this clip would slow both robots and spoil the
        // count of steps.
        Player.Node.Own<ClipPlayer>()[robot + "_lp3"]!.Events.Clear();     // no slow motion here
        (eCharacterState Blow, int Least, int Most)[] framesAhead =
        [
            (eCharacterState.LP1, -12, 5), (eCharacterState.LP2, -12, 5), (eCharacterState.LP3, -26, -5), (eCharacterState.LP4, -26, -5),
            (eCharacterState.HP1, -12, 5), (eCharacterState.HP2, -12, 5), (eCharacterState.HP3, -26, -5),
        ];
        foreach (var (blow, least, most) in framesAhead)
        {
            BackToMarks();
            Rival.SetState(eCharacterState.UpperBlock, 0);
            Run(1);
            Player.SetState(blow, 0);
            Until(() => Rival.state == eCharacterState.UpperBlockReaction);
            // Zero means not ready yet, so the steps count from 1, and each number keeps the first
            // step at which its robot could act.
            int attacker = 0, guard = 0;
            for (int step = 1; attacker == 0 || guard == 0; step++)
            {
                Run(1);
                attacker = attacker == 0 && Player.bIsReadyToAct ? step : attacker;
                guard = guard == 0 && Rival.bIsReadyToAct ? step : guard;
            }
            // The limits are frames of 1/30 s and the counters steps of 1/60 s, hence the factor
            // 2. With the attacker ready at step 10 and the guard at step 20, the lead is 10 steps
            // or 5 frames, just what LP1 may have.
            Assert.True(guard - attacker >= least * 2 && guard - attacker <= most * 2, $"{blow}: {(guard - attacker) / 2f} frames ahead, not {least} to {most}. A higher block_adv in styles.csv lowers this\n{Film}");
        }
    }

    [Fact]
    public void No_combo_is_endless_not_even_at_the_ring()
    {
        Fight();
        // Both move the same way, so their distance stays as it was while the rival ends up close
        // to the fence at 5.5.
        Player.Node.World += Player.Node.Forward * 4.3f;
        Rival.Node.World += Player.Node.Forward * 4.3f;
        Tap();
        Until(() => Rival.state.IsHitReaction());
        int steps = 0;
        for (; steps < 150 && !Rival.bIsReadyToAct; steps++)
        {
            if (steps % 8 == 0)
                Tap();
            Run(1);
        }
        // Fewer than 150 steps means that the loop ended because the rival could act, although the
        // taps went on. More than 60 proves that the combo held it for a while.
        Assert.True(steps is > 60 and < 150, Film);
        // The loss is that of three blows and no more, so the further taps have not landed a
        // fourth.
        float combo = new[] { eCharacterState.LP1, eCharacterState.LP2, eCharacterState.LP3 }.Sum(blow =>
            GameCalculation.Instance.GetDamageValue(Power, blow, bIsOpponentInBlock: false));
        Assert.Equal(combo, LostBy(Rival), 0.1f);
        Assert.InRange(Rival.Node.World.X, 5, 5.5f);
        Assert.InRange(Distance, 1.7f, 2.5f);      // the ring gives the push back to the attacker
    }

    /// <summary>One behind the other, with the other key or a touch of the guard between.</summary>
    [Theory, MemberData(nameof(Styles))]
    public void Between_two_combos_the_rival_can_guard(string robot)
    {
        const int MostBlows = 5;
        Fight(robot, "mrsmashy");
        foreach (string keys in (string[])["JL", "J.JL", "KL", "K.KL", "JK", "J.JK", "K.KJ.J", "K.KJ.J.J"])
        {
            int pressed = 0;
            Rival.m_objHealthSystem.CurrentHealth = Rival.m_objHealthSystem.MaxHealth;
            // A letter stands for 8 steps, the rhythm of Take, and the pattern starts again at its
            // end. "J.JL" holds the light key, lets go, holds it again, then holds the guard. The
            // dot falls to the empty case of Keys.
            string taken = Take(() => Hands = new(default, Left: false, Right: false, Keys(keys[pressed++ % keys.Length])));
            Assert.EndsWith("UpperBlock", taken, StringComparison.Ordinal);
            // The list ends with the guard, so its spaces number the states before it: "A B
            // UpperBlock" has two.
            Assert.True(taken.Count(letter => letter == ' ') <= MostBlows, $"{keys}: {taken}");
            // A key still held would start new blows while BackToMarks waits for both robots to be
            // ready.
            Hands = default;
            BackToMarks();
        }

        static Key[] Keys(char letter) => letter switch { 'J' => [FightKeys.Light], 'K' => [FightKeys.Heavy], 'L' => [FightKeys.Guard], _ => [] };
    }

    [Theory, MemberData(nameof(Styles))]
    public void Swipe_after_the_third_light_blow_cannot_be_guarded(string robot)
    {
        const int TimeToFindTheKey = 54;
        Fight(robot, "mrsmashy");
        Swing();
        Until(() => Teams.QuickTime.CurrentKey.Length > 0 && Teams.QuickTime.IsRunning);
        Assert.InRange(Rival.CurrentAnimSpeed, 0.05f, 0.5f);
        // 54 steps are 0.9 s of real time, which the slow motion has to leave open for an answer.
        Run(TimeToFindTheKey);
        Teams.Input.AddInputToBuffer(Teams.QuickTime.CurrentCode);
        Until(() => Player.state == eCharacterState.LP4, atMost: 2);
        // Whichever comes first ends the wait. If the rival could act before the fall, the next
        // check would find another state and fail.
        Until(() => Rival.bIsReadyToAct || Rival.state == eCharacterState.FallChestReaction, atMost: 30);
        Assert.Equal(eCharacterState.FallChestReaction, Rival.state);
        Assert.Equal(1, Rival.CurrentAnimSpeed);
        Assert.False(Teams.QuickTime.IsRunning);
    }

    [Fact]
    public void A_wrong_swipe_ends_the_combo_and_nothing_else()
    {
        Fight();
        Swing();
        Until(() => Teams.QuickTime.IsRunning);
        // The arrow is random, so the answer is chosen against it: right for a left one, left for
        // any other.
        Teams.Input.AddInputToBuffer(Teams.QuickTime.CurrentCode == SwipeDirection.Left ? SwipeDirection.Right : SwipeDirection.Left);
        Run(2);
        // Still LP3 at its usual speed: the slow motion is over and LP4 has not begun.
        Assert.Equal((eCharacterState.LP3, Player.DefaultAnimSpeed), (Player.state, Player.CurrentAnimSpeed));
        Until(() => Player.state == eCharacterState.Stance);
        Tap();
        Until(() => Player.state == eCharacterState.LP1, atMost: 3);
    }

    [Theory]
    [InlineData(eCharacterState.CounterBlock, 0)]
    [InlineData(eCharacterState.UpperBlock, 0)]
    [InlineData(eCharacterState.GetIn, 0)]
    [InlineData(eCharacterState.Stance, 1)]
    public void No_arrow_follows_a_blow_that_has_not_landed(eCharacterState rivals, float fartherOff)
    {
        Fight();
        Swing();
        // Swing returns as LP3 begins, before its blow lands, so there is still time to change the
        // rival's state or distance.
        Rival.SetState(rivals, 0);
        Rival.Node.World += Player.Node.Forward * fartherOff;
        Until(() => Player.state != eCharacterState.LP3 || Teams.QuickTime.IsActive);
        Assert.False(Teams.QuickTime.IsActive);
    }

    [Theory, MemberData(nameof(Styles))]
    public void Whoever_misses_the_arrow_can_guard_what_the_rival_answers(string robot)
    {
        Fight(robot, "mrsmashy");
        Swing();
        Until(() => Teams.QuickTime.IsRunning);
        int own = 0, rivals = 0;
        for (int step = 1; own == 0 || rivals == 0; step++)
        {
            Run(1);
            own = own == 0 && Player.bIsReadyToAct ? step : own;
            rivals = rivals == 0 && Rival.bIsReadyToAct ? step : rivals;
        }
        // A negative number means that the rival is ready first. With the player ready at step 40
        // and the rival at 36 it is -4, which still leaves time to guard.
        Assert.InRange(rivals - own, -6, 12);           // no blow lands within six steps
    }

    void Swing()
    {
        for (int i = 0; i < 3; i++)
        {
            Tap();
            Run(5);
        }
        Until(() => Player.state == eCharacterState.LP3);
    }

    /// <summary>How the rival takes a combo, if it guards as soon as it can.</summary>
    string Take(Action input)
    {
        List<eCharacterState> seen = [];
        ClipRun? last = Rival.animState;
        for (int i = 0; i < 300 && seen.LastOrDefault() != eCharacterState.UpperBlock; i++)
        {
            if (i % 8 == 0)
                input();
            Run(1);
            // Before its first reaction the rival is ready too, but a guard then would keep the
            // combo from starting. Hence the check that something has been seen.
            if (seen.Count > 0 && Rival.bIsReadyToAct)
                Rival.SetState(eCharacterState.UpperBlock, 0);
            // Runs of clips are compared, not states, so that the same reaction twice in a row can
            // be listed twice.
            if (Rival.state != eCharacterState.Stance && Rival.animState != last)
                seen.Add(Rival.state);
            last = Rival.animState;
        }
        return string.Join(' ', seen);
    }

    void BackToMarks()
    {
        Teams.Input.Open();
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct && !Rival.state.IsHitReaction());
        foreach (AnimationController robot in (AnimationController[])[Player, Rival])
        {
            robot.SetState(eCharacterState.Stance, 0);
            robot.Node.World = robot.Footwork.Home;
        }
        // Replaces the home just given to the rival: the distance has to suit the player's style,
        // whatever the rival's own mark is.
        Rival.Node.World = Player.Node.World + Player.Node.Forward * Player.Footwork.SafeDistance;
        Run(30);
    }
}
