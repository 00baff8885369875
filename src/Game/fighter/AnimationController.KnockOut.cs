using System.Globalization;
using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>A robot without health falls slowly, then makes room for the next one of its team or lies still.</content>
public sealed partial class AnimationController
{
    const string Banner = "Knockout_text";

    /// <summary>The last fall of its side has been announced.</summary>
    public bool WinScreenCalled;

    bool _isFallingSlowly;
    eCharacterState _lastBlow;

    /// <summary>What the rival did to end this robot's fight. Blows in the air while it falls do not count.</summary>
    internal eCharacterState Downfall => _isFallingSlowly ? _lastBlow : opponentAnimController?.Deed ?? None;

    /// <summary>The last thing it did or suffered.</summary>
    eCharacterState Deed => state.IsDeed() ? state : prevActionReactionState;

    /// <summary>Rewrites what a robot without health is asked to do; false refuses it.</summary>
    public bool CheckIfHealthIsZeroInSetState(ref eCharacterState next)
    {
        if (GameStateMachine.State is GameState.GameOver or GameState.GameWon or GameState.GameLose)
            return false;
        if (!WillDie || next == FallDown || next.IsCorpse() || next.IsGetOut() || TagTeamController.Instance_TagteamController is not { } teams)
            return true;

        bool mayTag = teams.CanSwap((RobotType)m_ePlayerType);
        if (IsPlayers)
            return mayTag ? PlayerMakesRoom(ref next, teams) : PlayerLoses(ref next, teams);
        if (next.IsGetUp())
        {
            if (state == SP3Reaction)
                ReportThirdSpecial(teams, mayTag);
            return mayTag ? OpponentMakesRoom(ref next, teams) : OpponentLoses(ref next, teams);
        }
        return OpponentFalls(ref next, teams, mayTag);
    }

    /// <summary>The damage of a blow that ends the robot's fight, else 0. Such a blow throws it down, whatever it was.</summary>
    float PredictKnockOut()
    {
        _isFallingSlowly = false;
        if (state != FallDown && !state.IsHitReaction() && !HasGuardedBlow)
            return 0;

        float damage = BaseDamage();
        if (opponentAnimController is { IsPlayers: true })
            StatsData.Instance.IncrementPlayerDamageDone(TagTeamController.Instance_TagteamController?.currentPlayerIndex ?? 0, damage);
        damage = Spared(damage);
        if (m_objHealthSystem?.WillDieWith(damage) != true)
            return 0;

        (_lastBlow, _isFallingSlowly) = (Downfall, true);
        bool falls = state is FallBackReaction or FallChestReaction;
        if (!falls)
            Become(FallDown);
        Announce(Texts.Of(Banner), null);
        return falls ? 0 : damage;
    }

    bool OpponentMakesRoom(ref eCharacterState next, TagTeamController teams)
    {
        // the tag waits for the end of the player's special, unless that special is what threw it down
        if (teams.IsThisSpecial(teams.GetCurrentPlayer().m_acRobot.state) && !state.IsSpecialReaction())
            return true;

        next = WayOut(next);
        SettleHealth();
        CountOut(teams, isLast: false);
        return TagOut(next);
    }

    bool OpponentLoses(ref eCharacterState next, TagTeamController teams)
    {
        next = Corpse(next);
        SettleHealth();
        if (WinScreenCalled)
            return true;

        Log.Info($" 2222 OPPONENET DEAD  PLAYER STATE{(int)Downfall}");
        CountOut(teams, isLast: true);
        hIGM?.ShowLastOppKO();
        return WinScreenCalled = true;
    }

    bool OpponentFalls(ref eCharacterState next, TagTeamController teams, bool mayTag)
    {
        if (!mayTag)
        {
            next = FallDown;
            return true;
        }
        if (teams.IsThisReaction(next) || teams.IsThisSpecial(teams.GetCurrentPlayer().m_acRobot.state))
            return true;

        next = Fallen();
        SettleHealth();
        if (next == FallDown)
            return true;        // it counts when it leaves

        Log.Info($" 3333 OPPONENET DEAD  PLAYER STATE{(int)Downfall}");
        CountOut(teams, isLast: false);
        return TagOut(next);
    }

    bool PlayerMakesRoom(ref eCharacterState next, TagTeamController teams)
    {
        if (teams.IsThisReaction(next))
            return true;

        next = next.IsGetUp() ? WayOut(next) : Fallen();
        SettleHealth();
        if (next == FallDown)
            return true;        // it counts when it leaves

        CountOut(teams, isLast: false);
        teams.SwapRobot(RobotType.PLAYER, teams.GetNextPlayerIndex(), next);
        return state != next;
    }

    bool PlayerLoses(ref eCharacterState next, TagTeamController teams)
    {
        next = next.IsGetUp() ? Corpse(next) : FallDown;
        SettleHealth();
        if (WinScreenCalled)
            return true;

        CountOut(teams, isLast: true);
        hIGM?.ShowLastPlayerKO();
        return WinScreenCalled = true;
    }

    /// <summary>The tag itself sends this robot out: then there is nothing left to enter.</summary>
    bool TagOut(eCharacterState leaving)
    {
        AITaggingController.Instance.ReplaceKnockedOut(leaving);
        return state != leaving;
    }

    eCharacterState Fallen() => state == FallDown ? GetOut : FallDown;

    static eCharacterState WayOut(eCharacterState getUp) => getUp == GetUpBack ? GetOutBack : GetOutChest;

    static eCharacterState Corpse(eCharacterState getUp) => getUp == GetUpBack ? CorpseBack : CorpseChest;

    void SettleHealth()
    {
        m_objHealthSystem!.ResetHealthToZero();
        m_objHealthSystem.ResetAffectedHealth();
    }

    void CountOut(TagTeamController teams, bool isLast)
    {
        if (!IsPlayers)
            FightAnalysisData.Instance.KnockDown(m_ePlayerType, teams.GetCurrentPlayer(), teams.GetCurrentOpponent(), isLast);
        TellQuests(QuestTarget.FireOnKnockDownEvent, robot => robot == this ? Deed : Downfall);
    }

    /// <summary>A banner on this robot's side.</summary>
    void Announce(string text, string? special)
    {
        IngameNotificationController? banners = TagTeamController.Instance_TagteamController?.m_notificationController;
        if (IsPlayers)
            banners?.TriggerLeftSideNotification(text, special);
        else
            banners?.TriggerRightSideNotification(text, special);
    }

    static void ReportThirdSpecial(TagTeamController teams, bool mayTag)
    {
        (RobotData player, RobotData rival) = (teams.GetCurrentPlayer(), teams.GetCurrentOpponent());
        if (!rival.m_acRobot.WillDie)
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
