using System.Globalization;

namespace Clankdown.Rules;

/// <summary>The cinematic of a special: both robots stand on fixed marks, each in a clip that was made for the other's.</summary>
sealed class SpecialScene(AnimationController robot)
{
    /// <summary>The share of a special's distance at which the rival is put.</summary>
    public const float Nearness = 0.95f;

    public bool IsGuarded;

    /// <summary>The share of its damage that a guarded special still deals.</summary>
    public float Share = 1;

    /// <summary>Whether the robot has the points for a special, and neither robot is knocked out.</summary>
    public bool IsPossible => robot.specialMeter.IsInSpecial && robot.IsAlive && robot.Rival.IsAlive;

    public void Guard(float share)
    {
        IsGuarded = true;
        Share = Math.Max(0, share);
    }

    public void DropGuard()
    {
        IsGuarded = false;
        Share = 1;
    }

    /// <summary>The robot tries to use a special.</summary>
    public void Try(eCharacterState special)
    {
        AnimationController rival = robot.Rival;
        if (IsPossible && (!rival.state.IsGetUp() || rival.bIsReadyToAct))
            Begin(special);
    }

    /// <summary>Begins the scene of a special, for which everything has been checked.</summary>
    public void Begin(eCharacterState special)
    {
        Stage(special);
        Introduce(special);
    }

    public void End()
    {
        robot.Fight.View.EndSpecial(robot);
        robot.Fight.Input.Open();
        robot.Marks.ReturnHome();
        robot.Marks.ResetRival();
        robot.Fight.View.Cut();
    }

    /// <summary>Puts both robots on their marks and starts the clips.</summary>
    internal void Stage(eCharacterState special)
    {
        robot.Marks.ReturnHome();
        robot.Marks.PutRivalAhead(Nearness * (robot.animInfoList[(int)special]?.hitDist ?? 0));
        robot.SetState(special, AnimationController.Blend);
        robot.Rival.SetState(special.SpecialReaction(), AnimationController.Blend);
        robot.Fight.View.BeginSpecial(robot, special);
    }

    void Introduce(eCharacterState special)
    {
        int number = special.SpecialNumber();
        string title = $"{robot.robotConfiguration.m_objRobotInfo.m_strRobotName}_{special.Word()}_title";
        robot.Announce(Texts.Of(title), Texts.Of("sp_no_active_text").Replace("*", number.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal));

        if (robot.IsPlayers)
            robot.Fight.Reporter.CountSpecial(number);
    }
}
