namespace Clankdown.Rules;

/// <content>Decides who has won, and settles the result.</content>
public sealed partial class TagTeamController
{
    /// <summary>Whether one side has lost: the result is on its way.</summary>
    public bool IsDecided { get; private set; }

    /// <summary>The result of a decided fight of the career or of a challenge.</summary>
    public FightResult? Result { get; private set; }

    /// <summary>
    /// The last robot of a side is down. If both fall at once, the first to lie still has lost. Everything is settled before the winner celebrates.
    /// </summary>
    public void Decide(bool isWon)
    {
        if (IsDecided)
            return;

        if (GameMode.Now == eGameModes.EXHIBITION)
            DailyExhibitionSystem.instance.currentExhibition?.SetExhibitionUnderClaim();
        Settle(isWon);
        View.Decide((isWon ? _players.InRing : _opponents.InRing).m_acRobot);
    }

    public void Settle(bool isWon)
    {
        using IDisposable one = Prefs.Together();
        _reporter.End(isWon);
        IsDecided = true;
        StatsData.Instance.m_FightTime = Time.Played;
        Log.Info(Summary(isWon));
        Preparation.Instance.IsEqualized = false;
        Result = ThisFight.TeachesMoves ? null : FightResult.Of(isWon);       // the first fight's screen makes its own
        StatsData.Instance.SaveToPrefs();
    }

    /// <summary>Summarises the fight in one line of the log.</summary>
    string Summary(bool isWon)
    {
        PlayerGameData saved = PlayerGameData.Instance;
        string number = GameMode.Now == eGameModes.LADDER
            ? $" {saved.m_PlayingTier + 1}-{saved.m_PlayingLadder + 1}-{saved.m_CurrentFight + 1}" : "";
        return $"{GameMode.Now}{number} {(isWon ? "won" : "lost")} after {(int)Time.Played} s: "
            + $"{Names(_players.Robots)} against {Names(_opponents.Robots)}";

        static string Names(IEnumerable<RobotData> team) => string.Join(", ", team.Select(robot => robot.m_objRobotInfo.m_eRobotName));
    }
}
