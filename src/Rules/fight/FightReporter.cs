using System.Globalization;

namespace Clankdown.Rules;

/// <summary>Reports what happens in a fight to tasks, challenges, achievements and statistics. Nothing in the ring depends on it.</summary>
sealed class FightReporter(TagTeam players, TagTeam opponents)
{
    const float LeastDefence = 0.2f;        // below this, the player has let the special happen

    readonly Hearing _hearing = new();

    static StatsData Stats => StatsData.Instance;
    static FightAnalysisData Pages => FightAnalysisData.Instance;

    public void Begin()
    {
        _hearing.Add(() => ref PassiveSkills.OnPassiveSkillTrigger, OnPassiveSkillTriggered);
        _hearing.Add(() => ref PassiveSkills.OnRobotKnockDown, OnRobotKnockDown);
        Stats.ClearPlayerFightTime();
        Stats.ClearPlayerDamageDone();
        Pages.ResetAnalysisData();
        CRewardConditions.Instance.ResetReward();
        SmartSystem.Instance.bRecentlyChecked = false;
    }

    public void Leave() => _hearing.End();

    /// <summary>Takes a snapshot of both teams, for everything that is judged now.</summary>
    public FightAnalysisData Report()
    {
        foreach ((int place, RobotData robot) in players.Robots.Index())
            robot.ReportTo(Pages.m_objUserRobotAnalysisData[place]);
        foreach ((int place, RobotData robot) in opponents.Robots.Index())
            robot.ReportTo(Pages.m_objOpponentRobotAnalysisData[place]);
        return Pages;
    }

    /// <summary>A robot has entered another state. Some tasks ask for hits and tags.</summary>
    public void Follow(AnimationController robot)
    {
        eCharacterState own = players.InRing.m_acRobot.state, rivals = opponents.InRing.m_acRobot.state;
        if (robot.state == eCharacterState.FallDown || robot.state.IsReaction())
            QuestTarget.OnReactionSetStateEvent?.Invoke(players.Current, opponents.Current, own, rivals);
        else if (robot.IsPlayers && robot.state.IsGetOut())
            QuestTarget.OnTagInEvent?.Invoke(players.Current, opponents.Current, own, rivals);
    }

    /// <summary>The player's robot begins a special, counted from 1.</summary>
    public void CountSpecial(int number)
    {
        Stats.m_SPButtonPressed = true;
        Stats.m_UseSpecialPower++;
        Pages.SetSpecialPerformed(number, opponents.InRing.GetHealthPercentage());
    }

    /// <param name="share">The player's result in a special's quick-time event.</param>
    public void EndQuickTime(float share, bool isDefence)
    {
        if (isDefence && share < LeastDefence)
            Pages.Unanswered++;
        Report();
        QuestTarget.OnQTEStoppedEvent?.Invoke(players.Current, opponents.Current, share);
    }

    public void CountOut(AnimationController beaten)
    {
        FightAnalysisData report = Report();
        eCharacterState cause = beaten.KnockOut.Cause;
        if (!beaten.IsPlayers && beaten.state == eCharacterState.SP3Reaction)
            CountThirdSpecial();
        if (!beaten.IsPlayers)
            report.KnockDown(cause, players.InRing.GetHealthPercentage());
        (eCharacterState own, eCharacterState rivals) = beaten.IsPlayers ? (beaten.Deed, cause) : (cause, beaten.Deed);
        QuestTarget.OnKnockDownEvent?.Invoke(players.Current, opponents.Current, own, rivals);
    }

    /// <summary>A third special has knocked a rival out.</summary>
    void CountThirdSpecial()
    {
        (RobotData player, RobotData rival) = (players.InRing, opponents.InRing);
        Stats.AchievementAncientConflict(ACHIEVEMENTS.An_Ancient_Conflict, 1, $"{player.m_objRobotInfo.m_strRobotName}${rival.m_objRobotInfo.m_strRobotName}");
        string health = player.m_acRobot.m_objHealthSystem.GetHealthProgress().ToString(CultureInfo.InvariantCulture);
        int count = ++Stats.m_killOpponentWithSuperMove;
        Stats.AchievementWithLevelID(ACHIEVEMENTS.Ultimate_Assault, count, health, (int)LEVEL.LEVEL_3);
        Stats.AchievementWithLevelID(ACHIEVEMENTS.Ultimate_Assault, count, health, (int)LEVEL.LEVEL_2);
        if (!opponents.HasRelief)
            Stats.AchievementWithLevelID(ACHIEVEMENTS.Ultimate_Assault, count, health, (int)LEVEL.LEVEL_1);
    }

    public void End(bool isWon)
    {
        Report().Buffs = BuffSystem.Instance.m_ActiveBuffList?.Select(buff => buff.m_eBuffType).ToArray();
        QuestTarget.OnFightEndEvent?.Invoke(players.Current, opponents.Current, isWon ? QuestTarget.Result.Win : QuestTarget.Result.Lose);
    }

    public static void OnPassiveSkillTriggered(PassiveSkill skill, ePassiveSkills id)
    {
        if (skill.Type != RobotType.PLAYER)
            return;

        Stats.AchievementWithLevelID(ACHIEVEMENTS.Rejuvenate, 1, id.ToString(), -1);
        Stats.AchievementWithLevelID(ACHIEVEMENTS.Way_of_the_Robot_X, 1, id.ToString(), -1);
    }

    public static void OnRobotKnockDown(RobotData? player, RobotData? opponent, ePassiveSkills id)
    {
        if (opponent?.type == RobotType.OPPONENT)
            Stats.AchievementWithLevelID(ACHIEVEMENTS.Skillfull, 1, id.ToString(), -1);
    }
}
