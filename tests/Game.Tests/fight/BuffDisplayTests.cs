namespace Clankdown.Tests;

public sealed class BuffDisplayTests : ArenaTest
{
    static Buff Own => Teams.Buffs.Own!;

    void FightWith(eBuffs buff) => Fight(new TrialFight { Buffs = [buff] });

    [Fact]
    public void The_diminisher_takes_a_share_of_the_rivals_whole_health()
    {
        FightWith(eBuffs.DIMINISHER);
        float health = Rival.m_objHealthSystem.CurrentHealth, share = Own.Info.m_fAffectpercentage * Rival.m_objHealthSystem.MaxHealth;
        Press("IdelSate");
        Assert.Equal(health - share, Rival.m_objHealthSystem.CurrentHealth, 0.01f);
        Assert.Equal(Buff.BuffState.Completed, Own.state);
        Assert.Contains(App.Top.All<Particles>(), effect => effect.Path.EndsWith("diminisher"));
        Run(30);
        Assert.Equal(0, App.Top["consumable"].Children[0].Scale.X);     // it can be used once
    }

    [Theory]
    [InlineData(40, false)]
    [InlineData(100, false)]
    [InlineData(100, true)]
    public void Stolen_points_leave_at_once_and_arrive_after_their_flight_also_when_another_has_come_in(float points, bool tags)
    {
        FightWith(eBuffs.THUG_WAYS);
        foreach (AnimationController robot in Teams.Players.Robots)
        {
            robot.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
            robot.specialMeter.SpecialPowerPoints = robot.specialMeter.unit_spp = 0;
        }
        Rival.specialMeter.SpecialPowerPoints = points;
        Run(2);
        Press("IdelSate");
        Assert.Equal((0, 0), (Rival.specialMeter.SpecialPowerPoints, Player.specialMeter.SpecialPowerPoints));
        if (tags)
            Press("player_2_btn");
        Assert.Equal(tags ? 1 : 0, Teams.Players.Current);
        Run(150);
        Assert.Equal(points, Player.specialMeter.SpecialPowerPoints, 0.01f);
    }

    /// <summary>Nothing to steal, no room for it, or no special to make stronger: the icon says so, shakes when it is pressed, and tells why.</summary>
    [Theory]
    [InlineData(eBuffs.THUG_WAYS, false, "buff_needs_prey")]
    [InlineData(eBuffs.THUG_WAYS, false, "buff_needs_room")]
    [InlineData(eBuffs.SP_OVERKILL, true, "buff_needs_special")]
    public void A_buff_that_cannot_help_now_cannot_be_used(eBuffs buff, bool needsSpecial, string words)
    {
        FightWith(buff);
        Player.specialMeter.SpecialPowerPoints = 0;
        if (words == "buff_needs_room")
        {
            Player.specialMeter.FillToMax();
            Rival.specialMeter.SpecialPowerPoints = 100;
        }
        Run(2);
        Assert.False(App.Top["DeactiveState"].IsPlaying());
        Key(FightKeys.Buff);
        Assert.Equal((true, needsSpecial), (App.Top["DeactiveState"].IsPlaying(), IsShown("needed_special")));
        Assert.Equal((true, words), (IsShown("missing"), App.Top.Find<Label>("missing").Term));
        Assert.Equal(Buff.BuffState.Deactive, Own.state);
        Assert.True(IsShown("DeactiveState"));
        Assert.False(IsShown("IdelSate"));
    }

    [Fact]
    public void The_key_for_buffs_uses_none_that_an_earlier_fight_has_left()
    {
        FightWith(eBuffs.DOUBLE_THREAT);
        App.Top["consumable"].Clear();      // as in an exhibition
        Key(FightKeys.Buff);
        Assert.Equal(Buff.BuffState.Ideal, Own.state);
    }

    /// <summary>On a rival, or on the robot whose buff it is.</summary>
    [Theory]
    [InlineData(RobotType.OPPONENT)]
    [InlineData(RobotType.PLAYER)]
    public void No_buff_is_spent_on_a_robot_that_falls(RobotType falls)
    {
        Fight(new TrialFight { Buffs = [eBuffs.DIMINISHER, eBuffs.DIMINISHER, eBuffs.DIMINISHER] });
        (falls == RobotType.PLAYER ? Player : Rival).m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Key(FightKeys.Buff);
        Assert.Equal((Buff.BuffState.Deactive, false), (Own.state, IsShown("IdelSate")));
        Until(() => Teams.Buffs.AreBothAlive);
        Run(2);
        Assert.Equal(Buff.BuffState.Ideal, Own.state);
    }

    /// <summary>Also through a pause that is longer than they last.</summary>
    [Fact]
    public void Strings_mark_the_rivals_bench_and_keep_it_out_as_long_as_they_hold()
    {
        FightWith(eBuffs.ELECTRIC_STRINGS);
        Key(FightKeys.Buff);
        Assert.Equal([false, true, true], new[] { 1, 2, 3 }.Select(n => Hud.Node[$"opponent_{n}_btn"]["electric_strings"].On));
        Clock.Game.Scale = 0;
        Run((int)Own.Info.m_fActiveTime * 60);
        Clock.Game.Scale = 1;
        for (Run(1); Own.IsActive; Run(1))
            Assert.True(Teams.IsSwapLocked(RobotType.OPPONENT));
        Run(1);
        Assert.Equal((false, false), (Teams.IsSwapLocked(RobotType.OPPONENT), IsShown("electric_strings")));
    }

    [Fact]
    public void Strings_hold_also_when_a_rival_falls_and_the_next_one_comes_in()
    {
        FightWith(eBuffs.ELECTRIC_STRINGS);
        Key(FightKeys.Buff);
        Rival.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Until(() => Teams.Opponents.Current != 0);
        Run(6 * 60);
        Assert.Equal((Buff.BuffState.Active, true), (Own.state, Teams.IsSwapLocked(RobotType.OPPONENT)));
    }

    [Fact]
    public void A_timed_buff_shows_whole_seconds_and_its_effect_ends_with_it()
    {
        FightWith(eBuffs.DOUBLE_THREAT);
        Press("IdelSate");
        Run(6);
        Assert.Equal(((int)(Own.Info.m_fActiveTime - Own.m_fCurrentTime)).ToString(), App.Top.Find<Label>("BuffTime").Text);
        Assert.Equal(2, App.Top.All<Particles>().Count(effect => effect.Path.EndsWith("double_threat")));
        Until(() => Own.state == Buff.BuffState.Completed, 2400);
        Run(3);
        Assert.DoesNotContain(App.Top.All<Particles>(), effect => effect.Path.EndsWith("double_threat"));
    }
}
