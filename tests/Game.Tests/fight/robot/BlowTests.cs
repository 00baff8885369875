using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Tests;

/// <summary>Whoever shows a fight hears what has become of each blow.</summary>
public sealed class BlowTests : FightTest
{
    readonly Listener _listener = new();

    public BlowTests() => IsWatched = false;

    protected override FightView? View => _listener;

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
        Until(() => _listener.Heard.Count > 0, atMost: 20);
        Assert.Equal(outcome, _listener.Heard[0]);
    }

    [Fact]
    public void Where_only_specials_hurt_a_blow_is_shrugged_off()
    {
        Rule(SpecialRule.OnlySpecialsHurt, 0);
        Fight();
        Tap();
        Until(() => _listener.Heard.Count > 0, atMost: 20);
        Assert.Equal(BlowOutcome.ShruggedOff, _listener.Heard[0]);
    }

    sealed class Listener : FightView
    {
        public List<BlowOutcome> Heard { get; } = [];

        public override void Judge(AnimationController attacker, BlowOutcome outcome) => Heard.Add(outcome);
    }
}
