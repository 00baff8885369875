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
    [InlineData("StartSpecialQTE", "30_66_QTESpecialTap", "is no quick-time event")]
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

    [Theory]
    [InlineData("30_66_2.2_QTESpecialTap", 0.5606f)]
    [InlineData("10_39_2_QTESpecialTap", 0.5f)]
    public void A_quick_time_event_slows_its_frames_to_its_seconds(string moment, float speed)
    {
        Fight();
        Player.SetState(eCharacterState.SP1, 0.05f);
        Player.Node.Own<ClipEvents>().StartSpecialQTE(moment);
        Assert.Equal(speed, Teams.QuickTime.Speed ?? 0, 0.001f);
    }
}
