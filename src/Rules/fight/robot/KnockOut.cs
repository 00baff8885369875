using System.Globalization;
using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <summary>A robot without health falls slowly, then makes room for the next one of its team or lies still.</summary>
sealed class KnockOut(AnimationController robot)
{
    const string Banner = "Knockout_text";

    /// <summary>The last fall of its side has been announced.</summary>
    public bool IsAnnounced;

    eCharacterState _cause;

    /// <summary>Both may be down at once: whose rival was counted out first has won, and stands up again.</summary>
    public bool IsDue => robot.m_objHealthSystem?.WillDie() == true && robot.opponentAnimController is not { KnockOut.IsAnnounced: true };

    /// <summary>Whether the robot falls for the last time, in slow motion.</summary>
    public bool IsFalling { get; private set; }

    /// <summary>What the rival did to end this robot's fight. Blows in the air while it falls do not count.</summary>
    public eCharacterState Cause => IsFalling ? _cause : robot.opponentAnimController?.Deed ?? None;

    /// <summary>The damage of a blow that ends the robot's fight, else 0. Such a blow throws it down, whatever it was.</summary>
    public float Foresee()
    {
        CollisionController blow = robot.Blows;
        IsFalling = false;
        if (robot.state != FallDown && !blow.Hurts)
            return 0;

        float damage = blow.Damage();
        if (robot.opponentAnimController is { IsPlayers: true })
            StatsData.Instance.IncrementPlayerDamageDone(TagTeamController.Instance_TagteamController?.currentPlayerIndex ?? 0, damage);
        damage = blow.Spared(damage);
        if (robot.m_objHealthSystem?.WillDieWith(damage) != true)
            return 0;

        (_cause, IsFalling) = (Cause, true);
        bool isLast = TagTeamController.Instance_TagteamController?.CanSwap(robot.m_ePlayerType.Side()) == false;
        robot.Announce(Texts.Of(Banner), null, isLast);
        if (isLast)
            FightView.Now.LastFall(robot);
        if (robot.state is FallBackReaction or FallChestReaction)
            return 0;

        robot.Become(FallDown);
        return damage;
    }

    /// <summary>Rewrites what a robot without health is asked to do; false refuses it.</summary>
    public bool Allows(ref eCharacterState next)
    {
        if (GameStateMachine.State is GameState.GameOver or GameState.GameWon or GameState.GameLose)
            return false;
        if (!IsDue || next == FallDown || next.IsCorpse() || next.IsGetOut() || TagTeamController.Instance_TagteamController is not { } teams)
            return true;

        bool mayTag = teams.CanSwap(robot.m_ePlayerType.Side());
        if (!robot.IsPlayers && next.IsGetUp() && robot.state == SP3Reaction)
            ReportThirdSpecial(teams, mayTag);
        return mayTag ? MakeRoom(ref next, teams) : LoseFight(ref next, teams);
    }

    /// <summary>Lets a fallen robot leave when it would get up, and another one come in.</summary>
    bool MakeRoom(ref eCharacterState next, TagTeamController teams)
    {
        if (teams.IsThisReaction(next) || WaitsForSpecial(next, teams))
            return true;

        next = next switch
        {
            GetUpBack => GetOutBack,
            GetUpChest => GetOutChest,
            _ => robot.state == FallDown ? GetOut : FallDown,
        };
        SettleHealth();
        if (next == FallDown)
            return true;        // it counts when it leaves

        if (!robot.IsPlayers && next == GetOut)
            Log.Debug($" 3333 OPPONENET DEAD  PLAYER STATE{(int)Cause}");
        CountOut(teams);
        teams.ReplaceKnockedOut(robot.m_ePlayerType.Side(), next);
        return robot.state != next;     // the tag itself has sent it out
    }

    /// <summary>The last one of its team falls, and stays where it lies.</summary>
    bool LoseFight(ref eCharacterState next, TagTeamController teams)
    {
        next = next switch
        {
            GetUpBack => CorpseBack,
            GetUpChest => CorpseChest,
            _ => FallDown,
        };
        if (!robot.IsPlayers && next == FallDown)
            return true;        // the opponent's counts when it lies still

        SettleHealth();
        if (IsAnnounced)
            return true;

        if (!robot.IsPlayers)
            Log.Debug($" 2222 OPPONENET DEAD  PLAYER STATE{(int)Cause}");
        if (!IsFalling)
            robot.Announce(Texts.Of(Banner), null, isLast: true);       // a special has no slow fall
        CountOut(teams);
        teams.Decide(isWon: !robot.IsPlayers);
        return IsAnnounced = true;
    }

    /// <summary>No tag breaks off the player's special, unless that special is what threw the robot down.</summary>
    bool WaitsForSpecial(eCharacterState next, TagTeamController teams) =>
        !robot.IsPlayers && teams.IsThisSpecial(teams.GetCurrentPlayer().m_acRobot.state) && !(next.IsGetUp() && robot.state.IsSpecialReaction());

    void SettleHealth()
    {
        robot.m_objHealthSystem!.ResetHealthToZero();
        robot.m_objHealthSystem.ResetAffectedHealth();
    }

    void CountOut(TagTeamController teams)
    {
        FightAnalysisData report = teams.Report();
        if (!robot.IsPlayers)
            report.KnockDown(Cause, teams.GetCurrentPlayer().GetHealthPercentage());
        (eCharacterState players, eCharacterState opponents) = robot.IsPlayers ? (robot.Deed, Cause) : (Cause, robot.Deed);
        QuestTarget.FireOnKnockDownEvent(teams.currentPlayerIndex, teams.currentOpponenetIndex, players, opponents);
    }

    static void ReportThirdSpecial(TagTeamController teams, bool mayTag)
    {
        (RobotData player, RobotData rival) = (teams.GetCurrentPlayer(), teams.GetCurrentOpponent());
        if (!rival.m_acRobot.KnockOut.IsDue)
            return;

        StatsData stats = StatsData.Instance;
        stats.AchievementAncientConflict(ACHIEVEMENTS.An_Ancient_Conflict, 1, $"{player.m_objRobotInfo.m_strRobotName}${rival.m_objRobotInfo.m_strRobotName}");
        string health = (player.m_acRobot.m_objHealthSystem?.GetHealthProgress() ?? 0).ToString(CultureInfo.InvariantCulture);
        int count = ++stats.m_killOpponentWithSuperMove;
        stats.AchievementWithLevelID(ACHIEVEMENTS.Ultimate_Assault, count, health, (int)LEVEL.LEVEL_3);
        stats.AchievementWithLevelID(ACHIEVEMENTS.Ultimate_Assault, count, health, (int)LEVEL.LEVEL_2);
        if (!mayTag)
            stats.AchievementWithLevelID(ACHIEVEMENTS.Ultimate_Assault, count, health, (int)LEVEL.LEVEL_1);
    }
}
