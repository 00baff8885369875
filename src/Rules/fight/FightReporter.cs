namespace Clankdown.Rules;

/// <summary>Writes the record of a fight. Nothing in the ring depends on it.</summary>
sealed class FightReporter(FightAnalysisData report, TagTeam players, TagTeam opponents)
{
    const float JustStruck = 0.5f;          // seconds

    /// <summary>When the player's robot was last in the middle of a blow.</summary>
    double _lastStruck = double.NegativeInfinity;

    /// <summary>What it did when the rival's current combo began.</summary>
    Wound _mistake;

    public void Hear(RingEvent news)
    {
        report.Events.Add(news);
        if (news.At == RingMoment.Landed && !news.IsPlayers && news.Move.IsBlow())
            CountWound(news);
    }

    /// <summary>A step of the match clock.</summary>
    public void CountTime()
    {
        players.Fighter.Record.Seconds += Clock.Game.Step;
        if (players.Fighter.state.IsBlow())
            _lastStruck = Clock.Game.Now;
    }

    /// <summary>A blow has hit the player's robot.</summary>
    void CountWound(RingEvent blow)
    {
        if (blow.HasMetGuard)
        {
            report.Wounds.Add(Wound.Guarded, blow.Damage);
            return;
        }
        bool goesOn = blow.Met.IsHitReaction();
        if (!goesOn)
            _mistake = Clock.Game.Since(_lastStruck) < JustStruck ? Wound.Hasty : Wound.Stood;
        report.Wounds.Add(_mistake, blow.Damage, goesOn);
    }

    /// <param name="seconds">How long the fight took.</param>
    public void End(FightEnd end, float seconds)
    {
        (report.End, report.m_fFightTime) = (end, seconds);
        foreach (AnimationController robot in players.Robots.Concat(opponents.Robots))
        {
            (RobotFightAnalysis record, RobotHealthSystem health) = (robot.Record, robot.m_objHealthSystem);
            (record.Health, record.HealthShare, record.IsBeaten) = (health.CurrentHealth, robot.Health, !robot.IsAlive);
            record.Strength = new(health.MaxHealth, health.InitialPower);
        }
    }
}
