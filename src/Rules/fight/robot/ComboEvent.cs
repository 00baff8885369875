namespace Clankdown.Rules;

/// <summary>A quick-time event inside a combo: slow motion, one swipe, and one more blow.</summary>
sealed class ComboEvent(AnimationController robot)
{
    int _missed;

    /// <summary>The clip asks for a swipe within these seconds.</summary>
    public void Ask(string key, float seconds, float speed)
    {
        float patience = robot.Fight.ComboPatience(_missed);
        robot.Fight.QuickTime.Begin(robot, robot.Fight.Terms.ComboArrow ?? key, seconds * patience, speed / patience, Count);
    }

    /// <summary>The right swipe: strikes the blow that it earns.</summary>
    public void Strike(eCharacterState blow)
    {
        robot.Lessons.Begin(blow);
        robot.Fight.View.Praise(blow);
        robot.SetState(blow, AnimationController.Blend);
    }

    void Count()
    {
        bool isFollowed = robot.Fight.QuickTime.IsFull;
        robot.Fight.Reporter.Count(isFollowed ? Tally.ArrowsFollowed : Tally.ArrowsMissed);
        _missed += isFollowed ? 0 : 1;
    }
}
