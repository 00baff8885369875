using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>How the fight ends. How a single robot is knocked out is in KnockOut.cs.</content>
public sealed partial class TagTeamController
{
    const float PauseAfterFall = 0.25f, PauseAfterSpecial = 1.2f;       // a special has no slow fall
    const float CheerSeconds = 2.6f, LeastCheerSeconds = 1;             // a press ends it sooner, but an early one may still be meant for the fight

    /// <summary>Since when the last robot of a side lies still, in game time.</summary>
    double _decidedAt;

    AnimationController Winner => (Report.IsWon ? Players : Opponents).Fighter;

    /// <summary>How long the winner has cheered. It waits a little first.</summary>
    double CheeredSeconds => Clock.Game.Since(_decidedAt) - (Winner.Rival.Deed.IsSpecialReaction() ? PauseAfterSpecial : PauseAfterFall);

    /// <summary>The last robot of a side lies still. Everything is settled before the winner celebrates.</summary>
    public void Decide(bool isWon)
    {
        if (IsDecided)
            return;

        SetState(GameState.Win_Animation);
        Input.Close();
        Settle(isWon ? FightEnd.Won : FightEnd.Lost);
        _decidedAt = Clock.Game.Now;
    }

    /// <summary>The winner cheers for a while, then the result is shown.</summary>
    void Cheer()
    {
        if (CheeredSeconds >= CheerSeconds)
            Finish();
        else if (CheeredSeconds >= 0 && Winner.state != Win)
            Winner.PlayWinAnimation();
    }

    /// <summary>The player has seen enough of the last fall, or of the winner.</summary>
    void SkipEnd()
    {
        Players.Fighter.KnockOut.SkipEnd();
        Opponents.Fighter.KnockOut.SkipEnd();
        if (State == GameState.Win_Animation && CheeredSeconds >= LeastCheerSeconds)
            Finish();
    }

    void Finish()
    {
        Input.Close();
        SetState(GameState.GameOver);
        View.ShowResult();
    }

    /// <summary>The fight has ended. Completes its record, and pays what follows from it.</summary>
    public void Settle(FightEnd end)
    {
        (Report.End, Report.m_fFightTime) = (end, Time.Played);
        foreach (AnimationController robot in Robots)
            (robot.Record.Health, robot.Record.Strength) = (robot.Health, new(robot.m_objHealthSystem.MaxHealth, robot.m_objHealthSystem.InitialPower));
        Tell(Players.Fighter.News(RingMoment.End));
        Fights.Last = Report;
        Log.Info(Summary());
        Result = FightResult.Pay(Report);
    }

    void LoseByTime()
    {
        SetState(GameState.GameOver);
        Settle(FightEnd.TimeUp);
        QuickTime.ExitQTE();
    }

    /// <summary>Summarises the fight in one line of the log.</summary>
    string Summary()
    {
        string number = Report.Place is { } place ? $" {place.Works + 1}-{place.Ladder + 1}-{place.Fight + 1}" : "";
        return $"{Chosen.GetType().Name}{number}: {Report.End} after {(int)Report.m_fFightTime} s: "
            + $"{Names(Players.Robots)} against {Names(Opponents.Robots)}";

        static string Names(IEnumerable<AnimationController> team) => string.Join(", ", team.Select(robot => robot.Card.m_eRobotName));
    }
}
