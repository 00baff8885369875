using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Writes the record of a fight, and tells the tasks what happens. Nothing in the ring depends on it.</summary>
sealed class FightReporter(FightAnalysisData report, TagTeam players, TagTeam opponents)
{
    const float LeastDefence = 0.2f;        // below this, the player has let the special happen
    const float JustStruck = 0.5f;          // seconds

    readonly Hearing _hearing = new();

    /// <summary>When the player's robot was last in the middle of a blow.</summary>
    double _lastStruck = double.NegativeInfinity;

    /// <summary>What it did when the rival's current combo began.</summary>
    Wound _mistake;

    AnimationController Player => players.Fighter;

    public void Begin()
    {
        _hearing.Add(SkillsInFight.Triggered, OnPassiveSkillTriggered);
        _hearing.Add(SkillsInFight.KnockedOut, OnRobotKnockDown);
        AchievementsController.EarnedInFight.Clear();
        AchievementsController.IsInFight = true;
    }

    public void Leave()
    {
        _hearing.End();
        AchievementsController.IsInFight = false;
    }

    /// <summary>The first two robots stand in the ring.</summary>
    public void Start()
    {
        CopyTeams();
        if (report.Chosen.Counts)
            Tell(new(RingMoment.Start));
    }

    /// <summary>Others are in the ring now.</summary>
    public void ChangeRobots() => (report.m_iSelectedPlayerRobotIdx, report.m_iSelectedOppRobotIdx) = (players.Current, opponents.Current);

    /// <summary>The player's robot has entered another state.</summary>
    public void Follow(AnimationController robot)
    {
        if (robot.state.IsGetOut() && robot.IsAlive)
        {
            Count(Tally.Tags);
            Tell(RingMoment.Tag);
        }
    }

    /// <summary>The player's robot in the ring has done something that is counted.</summary>
    public void Count(Tally what) => report.Player[what]++;

    public void CountTime()
    {
        report.Player.Seconds += Clock.Game.Step;
        if (Player.state.IsBlow())
            _lastStruck = Clock.Game.Now;
    }

    /// <summary>The player has done damage.</summary>
    public void CountDamage(float damage) => report.Player.DamageDone += damage;

    /// <summary>A blow or a special has landed or missed.</summary>
    public void Count(Attack attack)
    {
        bool isHit = attack.Reaction != None;
        if (attack.By.IsPlayers && attack.Met != None)
            CountBlow(attack, isHit);
        else if (attack.Move.IsBlow() && isHit)
            CountHit(attack);
        if (isHit)
            Tell(RingMoment.Blow);
    }

    void CountBlow(Attack blow, bool isHit)
    {
        if (blow.Met == CounterBlock)
            Count(Tally.Countered);
        if (blow.Move.IsLight())
            Count(isHit ? Tally.LightBlows : Tally.LightMisses);
        else
            Count(isHit ? Tally.HeavyBlows : Tally.HeavyMisses);
    }

    /// <summary>A blow has hit the player's robot.</summary>
    void CountHit(Attack blow)
    {
        Count(Tally.BlowsTaken);
        if (blow.HasMetGuard)
        {
            Count(Tally.BlowsGuarded);
            CountWound(blow.Damage, Wound.Guarded);
            return;
        }
        bool goesOn = blow.Met.IsHitReaction();
        if (!goesOn)
            _mistake = Clock.Game.Since(_lastStruck) < JustStruck ? Wound.Hasty : Wound.Stood;
        report.Wounds.Add(_mistake, blow.Damage, goesOn);
    }

    /// <summary>The player's robot has lost health.</summary>
    public void CountWound(float damage, Wound wound) => report.Wounds.Add(wound, damage);

    /// <summary>The player's robot begins a special.</summary>
    public void CountSpecial(int index)
    {
        Count(Tally.FirstSpecials + index);
        ref float least = ref report.Rival.HealthAtSpecials[index];
        least = Math.Min(least, 100 * opponents.Fighter.Health);
    }

    /// <param name="share">The player's result in a special's quick-time event.</param>
    public void EndQuickTime(float share, bool isDefence)
    {
        if (isDefence && share < LeastDefence)
            Count(Tally.Unanswered);
        else if (!isDefence && share >= 1)
            Count(Tally.FullSpecials);
        Tell(RingMoment.QuickTime, share);
    }

    public void CountOut(AnimationController beaten)
    {
        CopyTeams();
        eCharacterState cause = beaten.KnockOut.Cause;
        if (!beaten.IsPlayers)
            report.Beaten.Add(new(cause, report.Player, report.Rival, players.Fighter.Health, WasLast: !opponents.HasReserve));
        Tell(beaten.IsPlayers ? new(RingMoment.KnockOut, beaten.Deed, cause) : new(RingMoment.KnockOut, cause, beaten.Deed));
    }

    /// <param name="seconds">How long the fight took.</param>
    public void End(FightEnd end, float seconds)
    {
        CopyTeams();
        (report.End, report.m_fFightTime) = (end, seconds);
        Tell(new(RingMoment.End));
    }

    public void OnPassiveSkillTriggered(PassiveSkill skill, ePassiveSkills id)
    {
        if (skill.Type == RobotType.PLAYER)
            report.Skills[id] = report.Skills.GetValueOrDefault(id) + 1;
    }

    public void OnRobotKnockDown(AnimationController? player, AnimationController? opponent, ePassiveSkills id)
    {
        if (opponent?.Side == RobotType.OPPONENT)
            report.KnockOutSkills.Add(id);
    }

    /// <summary>Tells the tasks what the two robots in the ring are doing.</summary>
    void Tell(RingMoment at, float share = 1) => Tell(new(at, Player.state, opponents.Fighter.state, share));

    void Tell(RingEvent news) => QuestTarget.HappenedInRing.Send(report, news);

    /// <summary>Takes a snapshot of both teams, for everything that is judged now.</summary>
    void CopyTeams()
    {
        CopyTeam(players, report.m_objUserRobotAnalysisData);
        CopyTeam(opponents, report.m_objOpponentRobotAnalysisData);

        static void CopyTeam(TagTeam team, RobotFightAnalysis[] pages)
        {
            foreach ((int place, AnimationController robot) in team.Robots.Index())
            {
                RobotHealthSystem health = robot.m_objHealthSystem;
                pages[place].Card = robot.Card;
                pages[place].Strength = new(health.MaxHealth, health.InitialPower);
                pages[place].Health = health.CurrentHealth;
                pages[place].HealthShare = robot.Health;
                pages[place].IsBeaten = !robot.IsAlive;
            }
        }
    }
}
