using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Tests;

/// <summary>The fight tells what has become of each blow.</summary>
public sealed class BlowTests : FightTest
{
    public BlowTests() => IsWatched = false;

    BlowOutcome Outcome => Assert.Single(Blows).Outcome;

    IEnumerable<RingEvent> Blows => Teams.Report.Events.Where(news => news.At is RingMoment.Landed or RingMoment.Missed);

    [Theory]
    [InlineData("bubbles", Stance, 0, BlowOutcome.Landed)]
    [InlineData("bubbles", UpperBlock, 0, BlowOutcome.Guarded)]
    [InlineData("bubbles", CounterBlock, 0, BlowOutcome.Countered)]
    [InlineData("bubbles", HP1, 0, BlowOutcome.Interrupts)]
    [InlineData("bubbles", HP2, 0, BlowOutcome.ShruggedOff)]        // a heavy combo in full swing
    [InlineData("tyrant", HP1, 0, BlowOutcome.ShruggedOff)]         // a wrecker swings through it from the start
    [InlineData("bubbles", GetIn, 0, BlowOutcome.FindsNobody)]
    [InlineData("bubbles", GetUpBack, 0, BlowOutcome.FindsNobody)]
    [InlineData("bubbles", Stance, 1, BlowOutcome.FallsShort)]
    public void Outcome_of_a_blow_depends_on_what_the_rival_does_at_the_hit_frame(string rival, eCharacterState meanwhile, float fartherOff, BlowOutcome outcome)
    {
        Fight("bubbles", rival);
        Rival.Node.World += Player.Node.Forward * fartherOff;
        Player.SetState(LP1, 0);
        Rival.SetState(meanwhile, 0);
        Until(Blows.Any, atMost: 20);
        Assert.Equal(outcome, Outcome);
    }

    [Fact]
    public void Where_only_specials_hurt_a_blow_is_shrugged_off()
    {
        Rule(SpecialRule.OnlySpecialsHurt, 0);
        Fight();
        Tap();
        Until(Blows.Any, atMost: 20);
        Assert.Equal(BlowOutcome.ShruggedOff, Outcome);
    }
}
