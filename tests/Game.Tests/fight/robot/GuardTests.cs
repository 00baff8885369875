/*
 * Checks when a guard goes up, what it lets through, how the report counts it and when it comes
 * down. The tests hold the guard by setting Hands, which is read again at every step, and make the
 * rival strike through SetState, as it has no mind of its own here. Letting go means setting Hands
 * back to default.
 */
namespace Clankdown.Tests;

public sealed class GuardTests : FightTest
{
    static readonly Hands RightButton = new(default, Left: false, Right: true);

    [Fact]
    public void A_held_guard_outlasts_a_whole_combo()
    {
        Fight();
        float health = Player.m_objHealthSystem.CurrentHealth;
        Hands = RightButton;
        Until(() => Player.state == eCharacterState.UpperBlock, atMost: 5);
        foreach (eCharacterState blow in (eCharacterState[])[eCharacterState.HP1, eCharacterState.HP2, eCharacterState.HP3])
        {
            Rival.SetState(blow, 0);
            Until(() => Player.state == eCharacterState.UpperBlockReaction);
            Until(() => Rival.bIsReadyToAct);
            // A guarded blow still costs health, so the expected value shrinks with each of the
            // three by its damage against a guard.
            health -= GameCalculation.Instance.GetDamageValue(Power, blow, bIsOpponentInBlock: true);
        }
        Until(() => Player.state == eCharacterState.UpperBlock);
        Run(120);
        Assert.Equal(eCharacterState.UpperBlock, Player.state);
        Assert.Equal(health, Player.m_objHealthSystem.CurrentHealth, 0.1f);
        // A blow that meets the guard is listed twice: as landed among what the player suffered,
        // and as guarded among what it did.
        Assert.Equal((3, 3), (Teams.Report.Suffered(RingMoment.Landed).Count(blow => blow.HasMetGuard), Teams.Report.Done(RingMoment.Guarded).Count()));

        Hands = default;
        Until(() => Player.state == eCharacterState.Stance, atMost: 5);
    }

    /// <summary>The rival rests after its combo: whoever has guarded it can hit back.</summary>
    [Fact]
    public void A_guard_never_slides_out_of_reach()
    {
        Fight();
        Hands = RightButton;
        Until(() => Player.state == eCharacterState.UpperBlock, atMost: 5);
        // Has to be set before the blow, whose push would otherwise be the usual one. A full unit
        // would carry the player away if nothing limited it.
        Rival.FramesOf(eCharacterState.LP3).blockReactionPushBackDistance = 1;
        Rival.SetState(eCharacterState.LP3, 0);
        Until(() => Player.state == eCharacterState.UpperBlockReaction);
        Run(20);
        Assert.True(Player.Blow.Reaches(eCharacterState.LP1));
    }

    [Fact]
    public void A_drag_out_of_the_guard_does_not_count_the_guard_twice()
    {
        Fight();
        Hands = RightButton;
        Until(() => Player.state == eCharacterState.UpperBlock, atMost: 5);
        Teams.Input.AddInputToBuffer(SwipeDirection.Tap);
        Until(() => Player.state == eCharacterState.LP1, atMost: 30);
        // The drag begins as a tap, so LP1 has already started when it turns out to be a swipe.
        // The tap is withdrawn and HP1 takes its place, and both have left the same guard.
        Teams.Input.TakeBackTap();
        Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Until(() => Player.state == eCharacterState.HP1, atMost: 5);
        Assert.Single(Teams.Report.Done(RingMoment.Guarded));
    }

    [Fact]
    public void The_rival_s_guard_is_not_counted_as_the_player_s()
    {
        Fight();
        Rival.SetState(eCharacterState.UpperBlock, 0);
        Player.SetState(eCharacterState.HP1, 0);
        Until(() => Rival.state == eCharacterState.UpperBlockReaction);
        Assert.Equal((0, 0), (Teams.Report.Suffered(RingMoment.Landed).Count(blow => blow.HasMetGuard), Teams.Report.Done(RingMoment.Guarded).Count()));
    }

    [Theory]
    [InlineData(0, eCharacterState.UpperBlockReaction)]     // let go in the very step of the blow
    [InlineData(1, eCharacterState.LP1Reaction)]
    public void A_guard_let_go_in_the_step_of_the_blow_still_counts(int stepsBefore, eCharacterState taken)
    {
        Fight();
        Hands = new Hands(default, Left: false, Right: false, [FightKeys.Guard]);
        Run(20);
        float hit = Rival.animInfoList[(int)eCharacterState.LP1]!.hitFrameTime;
        Rival.SetState(eCharacterState.LP1, 0);
        // Stops so many steps before the hit. A hit at 5 / 30 s is step 10: with 0 the guard is
        // held for all ten steps, with 1 for nine, and the blow comes through.
        Run((int)MathF.Round(hit * 60) - stepsBefore);
        Hands = default;
        // Half a frame past the hit is one step more, enough for the blow to have been dealt.
        Until(() => Rival.animState!.Time >= hit + 0.5f / 30);
        Assert.Equal(taken, Player.state);
    }

    [Fact]
    public void A_guard_that_is_held_through_a_pause_stays_up()
    {
        Fight();
        Hands = RightButton;
        Run(30);
        Teams.Pause();
        Run(30);
        Teams.Resume();
        for (int i = 0; i < 30; i++)
        {
            Run(1);
            // Checked at each step, because a guard that drops for a moment and rises again would
            // pass a single check at the end.
            Assert.Equal(eCharacterState.UpperBlock, Player.state);
        }
    }

    [Fact]
    public void A_special_begins_although_the_guard_is_held()
    {
        Fight();
        Player.specialMeter.FillToMax();
        Hands = RightButton;
        Until(() => Player.state == eCharacterState.UpperBlock, atMost: 5);
        Teams.Input.Ask(special: 0);
        Until(() => Player.state == eCharacterState.SP1, atMost: 20);
    }

    [Fact]
    public void After_a_pause_the_guard_is_down()
    {
        Fight();
        Hands = RightButton;
        Run(10);
        Rival.SetState(eCharacterState.LP1, 0);
        Until(() => Player.state == eCharacterState.UpperBlockReaction);
        Teams.Pause();
        Run(30);
        // Time stands still for the robots: 30 steps later the reaction has not moved on.
        Assert.Equal(eCharacterState.UpperBlockReaction, Player.state);
        Hands = default;
        // The button is let go during the pause, and two steps pass so that this is noticed before
        // the fight goes on.
        Run(2);
        Teams.Resume();
        Until(() => Player.state == eCharacterState.Stance, atMost: 30);
    }
}
