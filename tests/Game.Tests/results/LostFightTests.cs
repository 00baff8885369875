namespace Clankdown.Tests;

/// <summary>Who has lost hears why: on the page before the next try, and from the tip on the way there.</summary>
public sealed class LostFightTests : CardTest
{
    const int Draws = 30, Health = 1260;

    [Theory]
    [InlineData(40, 15, 15, 2, 3, Health + 1, "retry_finish", new[] { Tip.TagInTime, Tip.Bench })]
    [InlineData(40, 15, 15, 2, 3, Health, "retry_guard|36|36", new[] { Tip.WholeCombo, Tip.GreenFloor, Tip.MissedSwing, Tip.LightOrHeavy }, Wound.Stood, 36)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_hasty|9|9", new[] { Tip.GreenFloor, Tip.RaisedGuard, Tip.FallenRival, Tip.CutShort }, Wound.Hasty, 9)]
    [InlineData(40, 15, 15, 2, 3, Health + 1, "retry_brace|2", new[] { Tip.TagInTime, Tip.RivalsSpecial, Tip.Bench }, Wound.Special, 3, 2)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_press_on|3", new[] { Tip.RivalsSpecial }, Wound.Special, 3)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_third|3", new[] { Tip.TagInTime, Tip.Bench }, Wound.ThirdSpecial, 3)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_arrow|6", new[] { Tip.Arrow }, Wound.Hasty, 1, 0, 6)]
    [InlineData(40, 30, 0, 2, 3, 0, "retry_vary", new[] { Tip.RaisedGuard, Tip.FallenRival }, Wound.Special, 0, 0, 0, 1)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_strike", new[] { Tip.WholeCombo, Tip.GreenFloor, Tip.Arrow }, Wound.Guarded, 30)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_time|60", new[] { Tip.GreenFloor, Tip.Arrow }, Wound.Time, 60)]
    [InlineData(40, 15, 15, 0, 3, 0, "retry_tag", new[] { Tip.TagInTime, Tip.Bench })]
    [InlineData(40, 15, 15, 2, 0, 0, "retry_special", new[] { Tip.Meter, Tip.RivalsSpecial, Tip.Bench })]
    [InlineData(40, 15, 15, 2, 3, 0, null, new[] { Tip.Arrow, Tip.Promotion, Tip.Synergy, Tip.LostFightsPay, Tip.SpecialUpgrade, Tip.CutShort })]
    public void Lost_fight_is_explained_by_what_the_player_did_not_do(int hits, int light, int heavy, int tags, int specials, int dealt, string? advice, Tip[] tips,
        Wound wound = Wound.Stood, int times = 0, int unanswered = 0, int arrows = 0, int countered = 0)
    {
        FightAnalysisData fight = new(new PlainFight());
        fight.Add(hits, fight.ByRival(RingMoment.Landed, eCharacterState.LP1));
        fight.Add(light, fight.ByPlayer(RingMoment.Landed, eCharacterState.LP1));
        fight.Add(heavy, fight.ByPlayer(RingMoment.Landed, eCharacterState.HP1));
        fight.Add(specials, fight.ByPlayer(RingMoment.Landed, eCharacterState.SP1));
        fight.Add(tags, fight.ByPlayer(RingMoment.Tagged));
        fight.Add(unanswered, fight.ByRival(RingMoment.QuickTime, eCharacterState.SP1) with { Share = 0 });
        fight.Add(arrows, fight.ByPlayer(RingMoment.Swiped) with { Share = 0 });
        fight.Add(countered, fight.ByPlayer(RingMoment.Missed, eCharacterState.LP1) with { Outcome = BlowOutcome.Countered });
        for (int i = 0; i < times; i++)
            fight.Wounds.Add(wound, 1);
        fight.m_objOpponentRobotAnalysisData[1].Card = new RobotCardInfo("kawaii");
        fight.m_objOpponentRobotAnalysisData[1].Strength = new APS(Health);
        fight.m_objUserRobotAnalysisData[2].DamageDone = dealt;

        Assert.Equal(advice == null ? "" : Texts.Say(advice), new LostFight(fight).TellReason());
        Assert.Equal(advice == null ? "" : Texts.Say(advice), new LostFight(fight).Advice());
        Assert.All(Enumerable.Range(0, Draws), seen => Assert.Contains(new LostFight(fight).ChooseTip(seen), tips));
    }

    [Fact]
    public void Who_runs_out_of_time_hears_that_first()
    {
        FightAnalysisData fight = new(new PlainFight()) { End = FightEnd.TimeUp };
        fight.Wounds.Add(Wound.Stood, 100);
        Assert.Equal(Texts.Of("retry_clock"), new LostFight(fight).TellReason());
    }

    [Theory]
    [InlineData(50, 80, "retry_hasty|2|160")]
    [InlineData(80, 50, "retry_guard|3|160")]
    public void Lost_fight_is_explained_by_what_cost_the_most_health(int stood, int hasty, string reason)
    {
        FightAnalysisData fight = new(new PlainFight());
        foreach (var (wound, damage) in new[] { (Wound.Stood, stood), (Wound.Hasty, hasty), (Wound.Special, 1) })
        {
            fight.Wounds.Add(wound, damage);
            fight.Wounds.Add(wound, 0);
            fight.Wounds.Add(wound, damage, goesOn: true);
        }
        new LostFight(fight).TellReason();
        Assert.Equal(reason, fight.Reason);
    }
}
