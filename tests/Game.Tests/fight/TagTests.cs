/*
 * Tests how robots change places: the lock after a tag, tags that wait for a blow or a special to
 * end, who comes next, and what happens to those on the bench. SwapRobot starts a tag at once,
 * while SetPendingSwapIndex leaves a wish that is carried out when the robot is free. A tag takes
 * time, so tests wait with Until before they look, and Player and Rival then mean whoever has come
 * in. The last tests drive Teams.Recovery by hand.
 */
namespace Clankdown.Tests;

public sealed class TagTests : FightTest
{
    const float StepSeconds = (float)Clock.StepSeconds;

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_tag_locks_the_bench_for_a_while_of_real_time(float longer)
    {
        float seconds = Balance.TagLock + longer;
        if (longer > 0)
            Rule(SpecialRule.PlayerTagLock, longer);
        Fight("bubbles kawaii", "bubbles");
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => Teams.State == GameState.Fight_With_AI);
        // If the lock ran on game time, it would now last five times as long and miss the range
        // below.
        Clock.Game.Scale = 0.2f;
        int steps = Until(() => !Teams.IsSwapLocked(RobotType.PLAYER), atMost: 2000);
        Assert.InRange(steps * StepSeconds, seconds - 0.7f, seconds);      // the tag itself has taken 0.6 s of it
    }

    /// <summary>Else a hurt team would never be caught.</summary>
    [Fact]
    public void Rivals_have_to_stay_for_a_while_too()
    {
        Fight("bubbles", "bubbles kawaii");
        Teams.SwapRobot(RobotType.OPPONENT, 1, eCharacterState.GetOut);
        // Nothing runs between the tag and this count, so the steps cover the whole lock, the tag
        // included.
        int steps = Until(() => !Teams.IsSwapLocked(RobotType.OPPONENT));
        Assert.Equal(Balance.RivalTagLock, steps * StepSeconds, 0.1f);
    }

    [Fact]
    public void Tasks_count_tags_but_not_who_comes_for_a_beaten_robot()
    {
        Fight("bubbles kawaii hazmat", "bubbles");
        int tags = 0;
        QuestTarget.HappenedInRing.Listeners += (_, news) => tags += news.At == RingMoment.Tagged ? 1 : 0;
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => Teams.State == GameState.Fight_With_AI);
        Assert.Equal(1, tags);
        AnimationController beaten = Player;
        // Far more than its health, so the robot is beaten and another comes in without a tag.
        beaten.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Until(() => Player != beaten);
        // Another second, in case news of a tag came late.
        Run(60);
        Assert.Equal(1, tags);
    }

    [Fact]
    public void A_pause_does_not_shorten_the_lock()
    {
        Fight("bubbles kawaii", "bubbles");
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => Teams.State == GameState.Fight_With_AI);
        // Read after the tag, when the lock is already running.
        float before = Teams.Players.LockSeconds;
        Teams.Pause();
        // Twenty seconds at sixty steps a second. The one step after Resume lets the lock move on,
        // and the tolerance allows for it.
        Run(1200);
        Teams.Resume();
        Run(1);
        Assert.Equal(before, Teams.Players.LockSeconds, 0.05f);
    }

    /// <summary>The bar follows a blow in its own time.</summary>
    [Fact]
    public void Tagging_out_does_not_avoid_damage_that_the_health_bar_does_not_show_yet()
    {
        Fight("bubbles kawaii", "bubbles");
        RobotHealthSystem hurt = Player.m_objHealthSystem;
        hurt.SetDamageInflicted(100, eDamageType.lp_hp, bShowDamage: false);
        // Without repair on the bench, the health at the end is short by exactly the 100 of the
        // blow.
        Teams.Players.Robots[0].m_objHealthSystem.unit_health = 0;
        foreach (int next in (int[])[1, 0])
        {
            Teams.SwapRobot(RobotType.PLAYER, next, eCharacterState.GetOut);
            Until(() => Player.state == eCharacterState.Stance);
        }
        Assert.Equal(hurt.MaxHealth - 100, hurt.CurrentHealth, 0.01f);
    }

    [Fact]
    public void Tag_during_a_blow_waits_for_its_end()
    {
        Fight("bubbles kawaii ronin", "bubbles");
        Player.SetState(eCharacterState.HP1, 0);
        Teams.SetPendingSwapIndex(2);
        Teams.SetPendingSwapIndex(1);       // the first call counts
        Run(5);
        // Five steps are not enough to end the blow, so the robot must still be there.
        Assert.Equal(0, Teams.Players.Current);
        Until(() => Teams.Players.Current != 0);
        // The wish is cleared to -1, and the robot was back in its stance before it left, so the
        // blow was not cut off.
        Assert.Equal((2, -1, eCharacterState.Stance), (Teams.Players.Current, Teams.pendingSwapIndex, Teams.Players.Robots[0].prevState));
    }

    /// <summary>Hands that go on hammering do not keep it waiting.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_robot_called_in_the_middle_of_a_combo_comes_behind_its_next_blow(bool isLight)
    {
        Fight("bubbles kawaii", "bubbles");
        eCharacterState second = isLight ? eCharacterState.LP2 : eCharacterState.HP2;
        for (int step = 0; Teams.Players.Current == 0; step++)
        {
            if (step % 8 == 0)
                (isLight ? (Action)Tap : Swipe)();
            // The call comes during the second blow, while the taps or swipes go on every eighth
            // step. The third blow must not begin.
            if (Player.state == second)
                Teams.SetPendingSwapIndex(1);
            Run(1);
            Assert.False(Player.state is eCharacterState.LP3 or eCharacterState.HP3, Film);
        }
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("1", 2)]
    [InlineData("1 2", 0)]
    public void The_next_one_is_the_first_that_can_fight(string beaten, int next)
    {
        Fight("bubbles kawaii ronin", "bubbles");
        foreach (string index in beaten.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Teams.Players.Robots[int.Parse(index)].m_objHealthSystem.CurrentHealth = 0;
        // With both others beaten, the index found is 0, the robot in the ring itself. That is why
        // a reserve exists just when the index is not 0.
        Assert.Equal((next, next != 0), (Teams.GetNextPlayerIndex(), Teams.Players.HasReserve));
    }

    [Fact]
    public void Under_one_rule_the_team_tags_by_itself()
    {
        Rule(SpecialRule.PlayerTagsEvery, 4);
        Fight("bubbles kawaii", "bubbles");
        int steps = Until(() => Teams.Players.Current == 1);
        // Four seconds are 240 steps, with some room on either side.
        Assert.InRange(steps, 230, 245);
        Assert.InRange(Until(() => Teams.Players.Current == 0), 230, 300);      // whoever has come in is ready first
        Assert.True(Teams.IsSwapLocked(RobotType.PLAYER));
    }

    [Fact]
    public void A_tag_in_the_middle_of_a_special_waits_for_its_end()
    {
        Fight("bubbles kawaii", "bubbles");
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP1);
        Teams.SetPendingSwapIndex(1);
        Until(() => Teams.Players.Current == 1);
        // The rival has gone through the reaction to the special, so the swap did not cut it
        // short.
        Assert.Equal(eCharacterState.SP1Reaction, Rival.prevActionReactionState);
        Until(() => Teams.State == GameState.Fight_With_AI && Player.state == eCharacterState.Stance && Rival.state == eCharacterState.Stance);
        // The newcomer has to stand within reach: the tap below must land within half a second.
        Assert.InRange(Distance, 1.4f, 2.2f);
        Tap();
        Until(() => Rival.state == eCharacterState.LP1Reaction, atMost: 30);
    }

    [Fact]
    public void A_robot_that_leaves_in_the_flash_of_a_blow_comes_back_without_it()
    {
        Fight("bubbles kawaii", "bubbles");
        AnimationController struck = Player;
        struck.Lamps.Light(1, System.Numerics.Vector4.One);
        foreach (int next in (int[])[1, 0])
        {
            // Checked before both tags: the light is still on while the robot sits on the bench,
            // and goes out by the time it is back in its stance.
            Assert.True(struck.Node.Find<Light>("effect_light").Enabled);
            Teams.SwapRobot(RobotType.PLAYER, next, eCharacterState.GetOut);
            Until(() => Player.state == eCharacterState.Stance);
        }
        Assert.False(struck.Node.Find<Light>("effect_light").Enabled);
    }

    [Fact]
    public void Robot_that_tags_out_is_hidden_when_a_special_hits_its_successor()
    {
        Fight("bubbles", "bubbles kawaii");
        // The node of the robot that leaves, kept because Rival will mean its successor.
        Node beaten = Rival.Node;
        Player.specialMeter.FillToMax();
        Teams.SwapRobot(RobotType.OPPONENT, 1, eCharacterState.GetOutBack);
        Until(() => Teams.State == GameState.Fight_With_AI);
        // The fight already goes on while the successor is coming in and the other can still be
        // seen.
        Assert.Equal((eCharacterState.GetIn, true), (Rival.state, beaten.Active));
        Player.Special.Try(eCharacterState.SP1);
        // No step runs after the special is called, so the hit and the hiding have to happen
        // within the call.
        Assert.Equal((eCharacterState.SP1Reaction, false), (Rival.state, beaten.Active));
    }

    [Theory]
    [InlineData(null, 0, 100f, 100f, 1f)]
    [InlineData(SpecialRule.PlayerLosesHealth, 7, 93f, 100f, 1f)]
    [InlineData(SpecialRule.PlayerLosesHealth, 500, 1f, 100f, 1f)]     // never the last of it
    [InlineData(SpecialRule.RivalGainsHealth, 6, 100f, 106f, 1f)]
    [InlineData(SpecialRule.RivalBenchRepair, 3, 100f, 100f, 3f)]
    public void Each_second_the_bench_recovers_and_rules_take_their_share(SpecialRule? rule, float value, float player, float rival, float rivalsFactor)
    {
        if (rule is { } known)
            Rule(known, value);
        Fight("bubbles kawaii", "bubbles kawaii");
        foreach (AnimationController robot in Teams.Robots)
            (robot.m_objHealthSystem.MaxHealth, robot.m_objHealthSystem.CurrentHealth) = (500, 100);
        float perSecond = RobotHealthSystem.UsualRepair / 5;     // a small robot recovers in proportion
        // The count towards the next second starts afresh, whatever the fight has run so far.
        Teams.Recovery.Seconds = 0;
        // One step short of a second, so nothing may have changed yet.
        for (int i = 0; i < 59; i++)
            Teams.Recovery.Step();
        Assert.Equal(100, Teams.Players.Robots[1].m_objHealthSystem.CurrentHealth);

        // This makes 79 steps, past one second but short of two, so recovery and rule have each
        // worked once.
        for (int i = 0; i < 20; i++)
            Teams.Recovery.Step();
        Assert.Equal(100 + perSecond, Teams.Players.Robots[1].m_objHealthSystem.CurrentHealth, 3);
        Assert.Equal((player, rival), (Player.m_objHealthSystem.CurrentHealth, Rival.m_objHealthSystem.CurrentHealth));
        // The rule multiplies the repair of the rivals' bench: three times the usual, or once
        // without it.
        Assert.Equal(100 + rivalsFactor * perSecond, Teams.Opponents.Robots[1].m_objHealthSystem.CurrentHealth, 3);
        Assert.Equal(SpecialPowerMeter.UsualCharge, Teams.Players.Robots[1].specialMeter.SpecialPowerPoints);
    }

    [Fact]
    public void A_rule_that_repairs_the_rivals_raises_nobody_who_is_beaten()
    {
        Rule(SpecialRule.RivalGainsHealth, 6);
        Fight("bubbles", "bubbles kawaii");
        Rival.m_objHealthSystem.CurrentHealth = 0;
        // A second and a half, so the rule has had its turn and must have passed over the beaten
        // robot.
        for (int i = 0; i < 90; i++)
            Teams.Recovery.Step();
        Assert.Equal(0, Rival.m_objHealthSystem.CurrentHealth);
    }
}
