namespace Clankdown.Rules;

/// <summary>Writes down what happens in a fight, for its result, the statistics, tasks, challenges and achievements. Nothing in the ring depends on it.</summary>
sealed class FightReporter(TagTeam players, TagTeam opponents)
{
    const float LeastDefence = 0.2f;        // below this, the player has let the special happen

    readonly Hearing _hearing = new();

    readonly StatsData _stats = StatsData.Instance;
    readonly FightAnalysisData _report = FightAnalysisData.Instance;

    public void Begin()
    {
        _hearing.Add(() => ref SkillsInFight.Triggered, OnPassiveSkillTriggered);
        _hearing.Add(() => ref SkillsInFight.KnockedOut, OnRobotKnockDown);
        _report.ResetAnalysisData();
        AchievementsController.EarnedInFight.Clear();
        CRewardConditions.Instance.ResetReward();
        SmartSystem.Instance.bRecentlyChecked = false;
        if (ChosenFight.Now.Mode == eGameModes.CHALLENGES)
            ChallengesQNA.SendQNA(ChallengesQNA.CH_FIGHT_START);
    }

    public void Leave() => _hearing.End();

    /// <summary>Takes a snapshot of both teams, for everything that is judged now.</summary>
    public FightAnalysisData Report()
    {
        foreach ((int place, RobotData robot) in players.Robots.Index())
            Copy(robot, _report.m_objUserRobotAnalysisData[place]);
        foreach ((int place, RobotData robot) in opponents.Robots.Index())
            Copy(robot, _report.m_objOpponentRobotAnalysisData[place]);
        return _report;

        static void Copy(RobotData robot, RobotFightAnalysis page)
        {
            RobotHealthSystem health = robot.m_acRobot.m_objHealthSystem;
            page.Card = robot.m_objRobotInfo;
            page.State = robot.m_acRobot.state;
            page.Strength = health.m_initialAPS;
            page.Health = health.CurrentHealth;
            page.HealthShare = robot.Health;
            page.IsBeaten = !robot.IsAlive;
        }
    }

    /// <summary>Others are in the ring now.</summary>
    public void Meet() => (_report.m_iSelectedPlayerRobotIdx, _report.m_iSelectedOppRobotIdx) = (players.Current, opponents.Current);

    /// <summary>A robot has entered another state. Some tasks ask for hits and tags.</summary>
    public void Follow(AnimationController robot)
    {
        eCharacterState own = players.InRing.m_acRobot.state, rivals = opponents.InRing.m_acRobot.state;
        if (robot.state == eCharacterState.FallDown || robot.state.IsReaction())
            QuestTarget.OnReactionSetStateEvent?.Invoke(players.Current, opponents.Current, own, rivals);
        else if (robot.IsPlayers && robot.state.IsGetOut())
            QuestTarget.OnTagInEvent?.Invoke(players.Current, opponents.Current, own, rivals);
    }

    public void CountTime() => _report.User.Seconds += Clock.Game.Step;
    public void CountTag() => _report.Tags++;
    public void CountGuard() => _report.SetBlocked();

    /// <summary>The player has struck a blow.</summary>
    public void CountBlow(eCharacterState blow, bool hasLanded, bool isCountered)
    {
        if (isCountered)
            _report.Countered++;
        if (blow.IsLight() && hasLanded)
            _report.SetLightAttack();
        else if (blow.IsLight())
            _report.SetMissOppUsingLightAttack();
        else if (blow.IsHeavy() && hasLanded)
            _report.SetHeavyAttack();
        else if (blow.IsHeavy())
            _report.SetMissOppUsingHeavyAttack();
    }

    /// <summary>The arrow after a combo of the player is gone.</summary>
    public void CountArrow(bool isFollowed)
    {
        _report.Arrows++;
        _report.ArrowsFollowed += isFollowed ? 1 : 0;
    }

    /// <summary>The player has done damage.</summary>
    public void CountDamage(float damage) => _report.User.DamageDone += damage;

    /// <summary>A blow has hurt the player's robot.</summary>
    /// <param name="wound">Null if a combo goes on.</param>
    public void CountHit(float damage, Wound? wound)
    {
        _report.SetTotalHitsTaken();
        if (wound == Wound.Guarded)
            _report.SetTotalBlockedSuccessfully();
        CountWound(damage, wound);
    }

    /// <summary>The player's robot has lost health.</summary>
    public void CountWound(float damage, Wound? wound) => _report.Wounds.Add(wound, damage);

    /// <summary>The player's robot begins a special, counted from 1.</summary>
    public void CountSpecial(int number)
    {
        _stats.m_UseSpecialPower++;
        _report.SetSpecialPerformed(number, 100 * opponents.InRing.Health);
    }

    /// <param name="share">The player's result in a special's quick-time event.</param>
    public void EndQuickTime(float share, bool isDefence)
    {
        if (isDefence && share < LeastDefence)
            _report.Unanswered++;
        else if (!isDefence && share >= 1)
            _stats.m_MaxDamageQTCount++;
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
            report.KnockDown(cause, 100 * players.InRing.Health);
        (eCharacterState own, eCharacterState rivals) = beaten.IsPlayers ? (beaten.Deed, cause) : (cause, beaten.Deed);
        QuestTarget.OnKnockDownEvent?.Invoke(players.Current, opponents.Current, own, rivals);
    }

    /// <summary>A third special has knocked a rival out.</summary>
    void CountThirdSpecial()
    {
        (RobotData player, RobotData rival) = (players.InRing, opponents.InRing);
        _stats.Tell(ACHIEVEMENTS.An_Ancient_Conflict, new(1) { Names = [player.m_objRobotInfo.m_strRobotName, rival.m_objRobotInfo.m_strRobotName] });
        Achievement.Report report = new(++_report.BeatenByThirdSpecial) { Healths = [player.Health] };
        _stats.Tell(ACHIEVEMENTS.Ultimate_Assault, report with { Level = (int)LEVEL.LEVEL_3 });
        _stats.Tell(ACHIEVEMENTS.Ultimate_Assault, report with { Level = (int)LEVEL.LEVEL_2 });
        if (!opponents.HasRelief)
            _stats.Tell(ACHIEVEMENTS.Ultimate_Assault, report with { Level = (int)LEVEL.LEVEL_1 });
    }

    /// <param name="seconds">How long the fight took.</param>
    public void End(float seconds)
    {
        Report();
        _report.m_fFightTime = seconds;
        QuestTarget.Result result = LastFight.End switch
        {
            FightEnd.Won => QuestTarget.Result.Win,
            FightEnd.Left => QuestTarget.Result.None,
            _ => QuestTarget.Result.Lose,
        };
        QuestTarget.OnFightEndEvent?.Invoke(players.Current, opponents.Current, result);
    }

    public void OnPassiveSkillTriggered(PassiveSkill skill, ePassiveSkills id)
    {
        if (skill.Type != RobotType.PLAYER)
            return;

        _stats.Tell(ACHIEVEMENTS.Rejuvenate, new(1) { Names = [$"{id}"] });
        _stats.Tell(ACHIEVEMENTS.Way_of_the_Robot_X, new(1) { Names = [$"{id}"] });
    }

    public void OnRobotKnockDown(RobotData? player, RobotData? opponent, ePassiveSkills id)
    {
        if (opponent?.type == RobotType.OPPONENT)
            _stats.Tell(ACHIEVEMENTS.Skillfull, new(1) { Names = [$"{id}"] });
    }
}
