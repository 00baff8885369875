namespace Clankdown.Tests;

public sealed class ClipEventTests : ArenaTest
{
    [Theory]
    [InlineData("heart Head", "heart", "Head")]
    [InlineData("tow rival floor", "tow", "rival floor")]
    [InlineData("heavyattack_GRADE_RANK Spine2", "heavyattack_gold_2", "Spine2")]
    public void An_effect_has_its_name_and_place(string text, string name, string place)
    {
        Fight(new TrialFight { Players = ["khan"] });
        Player.Card.RobotRank = (eRobotRanks)2;
        Particles shown = Show("Effect", text).Own<Particles>();
        Assert.Equal(("effects/impacts/" + name, place), (shown.Path, shown.Place));
    }

    [Theory]
    [InlineData("Effect", "heart hat", "no bone 'hat'")]
    [InlineData("Effect", "heart", "no bone ''")]
    public void A_wrong_word_is_told_and_shows_nothing(string handler, string text, string mistake)
    {
        Fight();
        ExpectedErrors.Add(mistake);
        int before = App.Top.All<Particles>().Count();
        Raise(handler, text);
        Assert.Equal(before, App.Top.All<Particles>().Count());
    }

    /// <summary>Effect, sound, lamp and reaction belong to one and the same moment.</summary>
    [Theory]
    [InlineData(eCharacterState.LP1, false, "smallattack_", "X5_sfx_grungy_light_attack")]
    [InlineData(eCharacterState.HP1, false, "heavyattack_", "X5_sfx_grungy_heavy_attack")]
    [InlineData(eCharacterState.HP3, false, "extremeattack_", "X5_sfx_grungy_extreme_attack")]
    [InlineData(eCharacterState.LP1, true, "blockeffect1", "X5_sfx_sleek_successful_block")]
    [InlineData(eCharacterState.HP3, true, "blockeffect2", "X5_sfx_sleek_successful_block_heavy")]
    public void A_blow_is_felt_in_the_step_in_which_it_lands(eCharacterState blow, bool isGuarded, string spark, string sound)
    {
        Fight();
        if (isGuarded)
            Rival.SetState(eCharacterState.UpperBlock, 0.05f);
        Player.SetState(blow, 0.05f);
        Until(() => isGuarded ? Rival.state == eCharacterState.UpperBlockReaction : Rival.state.IsHitReaction(), 60);

        Assert.Contains(App.Top.All<Particles>(), shown => shown.Path.Contains(spark) && shown.Time < 0.02f);
        Assert.Contains(Sounds.Listen(), voice => voice.Name.Contains(sound));
        Assert.True(Rival.Node.Own<Lamps>().Seconds > 0);
    }

    [Fact]
    public void Events_hang_on_a_clip_once_however_often_robots_change()
    {
        Fight(new TrialFight { Players = ["hazmat", "bubbles"], Opponents = ["hazmat", "razor"] });
        Clip blow = Player.Node.Own<ClipPlayer>()["hazmat_lp1"]!;
        int events = blow.Events.Count;
        Assert.NotEqual(0, events);
        Assert.Null(Player.Node.Own<ClipPlayer>()["razor_sp1reaction"]);

        Teams.SwapRobot(RobotType.OPPONENT, 1, eCharacterState.GetOut);
        Run(60);
        Teams.SwapRobot(RobotType.OPPONENT, 0, eCharacterState.GetOut);
        Run(60);
        Assert.Equal(events, blow.Events.Count);
        Assert.NotEmpty(Player.Node.Own<ClipPlayer>()["razor_sp1reaction"]!.Events);
    }

    /// <summary>37 frames of the special take 1.6 seconds.</summary>
    [Fact]
    public void A_quick_time_event_slows_the_robots_while_it_waits()
    {
        Fight();
        Player.SetState(eCharacterState.SP1, 0.05f);
        Until(() => Teams.QuickTime.IsRunning, atMost: 70);
        Assert.Equal(0.7708f, Player.CurrentAnimSpeed, 0.001f);
        Assert.Equal(1.6f, Until(() => !Teams.QuickTime.IsActive) / 60f, 0.02f);
        Assert.Equal(Player.DefaultAnimSpeed, Player.CurrentAnimSpeed);
    }
}
