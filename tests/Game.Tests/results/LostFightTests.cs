namespace Clankdown.Tests;

/// <summary>Who has lost hears why.</summary>
public sealed class LostFightTests : CardTest
{
    const int Health = 1260;

    [Theory]
    [InlineData(40, 15, 15, 2, 3, Health + 1, "retry_finish")]
    [InlineData(40, 15, 15, 2, 3, Health, "retry_guard|36|36", Wound.Stood, 36)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_hasty|9|9", Wound.Hasty, 9)]
    [InlineData(40, 15, 15, 2, 3, Health + 1, "retry_brace|2", Wound.Special, 3, 2)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_press_on|3", Wound.Special, 3)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_third|3", Wound.ThirdSpecial, 3)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_arrow|6", Wound.Hasty, 1, 0, 6)]
    [InlineData(40, 30, 0, 2, 3, 0, "retry_vary", Wound.Special, 0, 0, 0, 1)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_strike", Wound.Guarded, 30)]
    [InlineData(40, 15, 15, 2, 3, 0, "retry_time|60", Wound.Time, 60)]
    [InlineData(40, 15, 15, 0, 3, 0, "retry_tag")]
    [InlineData(40, 15, 15, 2, 0, 0, "retry_special")]
    [InlineData(40, 15, 15, 2, 3, 0, null)]
    public void Lost_fight_is_explained_by_what_the_player_did_not_do(int hits, int light, int heavy, int tags, int specials, int dealt, string? reason,
        Wound wound = Wound.Stood, int times = 0, int unanswered = 0, int arrows = 0, int countered = 0)
    {
        FightAnalysisData fight = new(new PlainFight { Rivals = [new(eRobotCardName.kawaii)] });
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
        fight.Opponents[0].Strength = new APS(Health);
        fight.Players[0].DamageDone = dealt;

        Assert.Equal(reason == null ? "" : Texts.Say(reason), LostFight.ReasonOf(fight));
    }

    [Fact]
    public void Who_runs_out_of_time_hears_that_first()
    {
        FightAnalysisData fight = new(new PlainFight()) { End = FightEnd.TimeUp };
        fight.Wounds.Add(Wound.Stood, 100);
        Assert.Equal(Texts.Of("retry_clock"), LostFight.ReasonOf(fight));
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
        Assert.Equal(Texts.Say(reason), LostFight.ReasonOf(fight));
    }
}
