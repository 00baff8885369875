namespace Clankdown.Rules;

/// <content>The end: a fight is over when the last robot of a team is knocked out, or its time limit has run out.</content>
public sealed partial class TagTeamController
{
    public MatchClock Time { get; }

    /// <summary>The result of a decided fight of the career or of a challenge.</summary>
    public FightResult? Result { get; private set; }

    /// <summary>The last robot of a side lies still. Everything is settled before the winner celebrates.</summary>
    public void Decide(bool isWon)
    {
        if (IsDecided)
            return;

        SetState(GameState.Win_Animation);
        Input.Close();
        if (Terms.Mode == eGameModes.EXHIBITION)
            DailyExhibitionSystem.instance.currentExhibition?.SetExhibitionUnderClaim();
        Settle(isWon ? FightEnd.Won : FightEnd.Lost);
        AnimationController winner = (isWon ? Players.InRing : Opponents.InRing).m_acRobot;
        View.Decide(winner);
        winner.CelebrateSoon();
    }

    /// <summary>The fight has ended. Completes its record, and pays what follows from it.</summary>
    public void Settle(FightEnd end)
    {
        using IDisposable one = Prefs.Together();
        Reporter.End(end, Time.Played);
        Log.Info(Summary());
        Terms.IsEqualized = false;
        Result = FightResult.Pay(Report);
        StatsData.Instance.SaveToPrefs();
    }

    /// <summary>Counts the time of the fight, and that of the player's robot in the ring. The seconds that the last robot of a side takes to fall are not counted.</summary>
    void CountTime()
    {
        Time.Step(isRunning: (IsRunning || IsTagging) && !Players.IsBeaten && !Opponents.IsBeaten);
        if (!Time.IsRunning)
            return;

        Reporter.CountTime();
        if (Time.IsOver)
            LoseByTime();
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
        return $"{Terms.Mode}{number}: {Report.End} after {(int)Report.m_fFightTime} s: "
            + $"{Names(Players.Robots)} against {Names(Opponents.Robots)}";

        static string Names(IEnumerable<RobotData> team) => string.Join(", ", team.Select(robot => robot.m_objRobotInfo.m_eRobotName));
    }
}
