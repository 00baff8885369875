namespace Clankdown.Rules;

/// <summary>A quick-time event inside a combo: slow motion, one swipe, and one more blow.</summary>
sealed class ComboEvent(AnimationController robot)
{
    /// <summary>The clip asks for a swipe within these seconds.</summary>
    public void Ask(string key, float seconds, float speed) =>
        robot.Fight.QuickTime.Begin(robot, robot.Fight.FirstFight == null ? key : FirstFight.Arrow, seconds, speed, Count);

    /// <summary>The right swipe: strikes the blow that it earns.</summary>
    public void Strike(eCharacterState blow)
    {
        robot.Fight.View.Praise(blow);
        robot.SetState(blow, AnimationController.Blend);
    }

    void Count() => robot.Fight.Reporter.Count(robot.Fight.QuickTime.IsFull ? Tally.ArrowsFollowed : Tally.ArrowsMissed);
}
