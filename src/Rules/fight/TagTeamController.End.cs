using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>How the fight ends, for a robot and for both teams.</content>
public sealed partial class TagTeamController
{
    const float PauseAfterFall = 0.25f, PauseAfterSpecial = 1.2f;       // a special has no slow fall
    const float CheerSeconds = 2.6f, LeastCheerSeconds = 1;             // a press ends it sooner, but an early one may still be meant for the fight

    /// <summary>Since when the last robot of a side lies still, in game time.</summary>
    double _decidedAt;

    AnimationController Winner => (Report.IsWon ? Players : Opponents).Fighter;

    /// <summary>How long the winner has cheered. It waits a little first.</summary>
    double CheeredSeconds => Clock.Game.Since(_decidedAt) - (Winner.Rival.Deed.IsSpecialReaction() ? PauseAfterSpecial : PauseAfterFall);

    /// <summary>A robot without health falls as soon as it can. Before it would get up, a skill may save it; else it is out.</summary>
    void SettleKnockOut(AnimationController robot)
    {
        bool isDue = robot.Phase is RobotPhase.Doomed or RobotPhase.Falling;
        if (!isDue || !(IsRunning || IsTagging))        // if both are knocked out, the one that lies still first has lost
            return;

        eCharacterState next = robot.Frames.nextState;
        if (IsRunning && robot.CanCollapse)
        {
            Log.Debug($"ROBOT KO {robot.Node.Name} {robot.state}");
            robot.SetState(FallBackReaction, AnimationController.Blend);
        }
        else if (robot.IsClipOver && !next.IsGetUp())
        {
            robot.SetState(FallDown, AnimationController.Blend);
        }
        else if (robot.IsClipOver)
        {
            Skills.TellKnockOut(robot);
            if (!robot.IsAlive)
                TakeOut(robot, isOnBack: next == GetUpBack);
        }
    }

    /// <summary>A beaten robot leaves the ring, and another one of its team comes in. The last one lies still, and its team has lost.</summary>
    void TakeOut(AnimationController beaten, bool isOnBack)
    {
        if (beaten.Team.HasReserve)
        {
            Replace(beaten, isOnBack ? GetOutBack : GetOutChest);
            return;
        }
        if (beaten.Phase != RobotPhase.Falling)
            beaten.KnockOut.Announce();         // a special has no slow fall
        Reporter.CountOut(beaten);
        Decide(isWon: !beaten.IsPlayers);
        beaten.SetState(isOnBack ? CorpseBack : CorpseChest, AnimationController.Blend);
    }

    /// <summary>The last robot of a side lies still. Everything is settled before the winner celebrates.</summary>
    public void Decide(bool isWon)
    {
        if (IsDecided)
            return;

        SetState(GameState.Win_Animation);
        Input.Close();
        Settle(isWon ? FightEnd.Won : FightEnd.Lost);
        _decidedAt = Clock.Game.Now;
        View.Decide();
    }

    /// <summary>The winner cheers for a while, then the result is shown.</summary>
    void Cheer()
    {
        if (CheeredSeconds >= CheerSeconds)
            Finish();
        else if (CheeredSeconds >= 0 && Winner.state != Win)
            Winner.PlayWinAnimation();
    }

    /// <summary>The player has seen enough of the winner.</summary>
    public void SkipCheer()
    {
        if (State == GameState.Win_Animation && CheeredSeconds >= LeastCheerSeconds)
            Finish();
    }

    void Finish()
    {
        Input.Close();
        SetState(Report.IsWon ? GameState.GameWon : GameState.GameLose);
        View.ShowResult();
    }

    /// <summary>The fight has ended. Completes its record, and pays what follows from it.</summary>
    public void Settle(FightEnd end)
    {
        using IDisposable one = Prefs.Together();
        Reporter.End(end, Time.Played);
        Fights.Last = Report;
        Log.Info(Summary());
        Result = FightResult.Pay(Report);
    }

    void LoseByTime()
    {
        SetState(GameState.GameOver);
        Settle(FightEnd.TimeUp);
        QuickTime.ExitQTE();
        View.TimeUp();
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
