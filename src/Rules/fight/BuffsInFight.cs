namespace Clankdown.Rules;

/// <summary>The player's buffs in a fight: what each one does, and when it can be used. The table of buffs has the amounts and durations.</summary>
public sealed class BuffsInFight(TagTeamController fight)
{
    /// <summary>How long special points that a buff has stolen are on their way.</summary>
    public const float SecondsToSteal = 0.5f;

    float _stolen;
    double _stolenAt;

    /// <summary>Those of the player's robots, in the team's order; null: the robot has none.</summary>
    public Buff?[] Taken { get; } = [.. fight.Chosen.Buffs.Select(buff => buff.Info is { } info ? new Buff(info) : null)];

    /// <summary>The buff of the player's robot in the ring.</summary>
    public Buff? Own => Taken.ElementAtOrDefault(fight.Players.Current);

    /// <summary>Whether an active buff keeps all rivals from tagging.</summary>
    public bool KeepRivalsOut => Array.Exists(Taken, buff => buff is { Info.m_eBuffType: eBuffs.ELECTRIC_STRINGS, IsActive: true });

    /// <summary>False while a robot is being knocked out, until the next one comes in: no buff can be used then.</summary>
    public bool AreBothAlive => fight.Opponents.Fighter.IsAlive && fight.Players.Fighter.IsAlive;

    /// <summary>The player uses the buff, which costs one card.</summary>
    public void Use()
    {
        if (Own is not { state: Buff.BuffState.Ideal } buff || !AreBothAlive)
            return;

        buff.state = Buff.BuffState.Active;
        Saved.Game.DecreaseBuffCardByValue(buff.Info.m_eBuffType, 1);
        fight.Tell(fight.Players.Fighter.News(RingMoment.Buffed));
        Apply(buff);
        if (!buff.Info.isThisTimeBase)
            buff.state = Buff.BuffState.Completed;
    }

    /// <summary>Counts the time of buffs in use. Two others can only be used at the right moment, which depends on the special meters.</summary>
    internal void Step()
    {
        foreach (Buff? taken in Taken)
            taken?.Step(Clock.Game.Step);
        if (_stolen > 0 && Clock.Game.Since(_stolenAt) >= SecondsToSteal)
        {
            fight.Players.Fighter.specialMeter.TakeStolen(_stolen);        // the player may have tagged meanwhile
            _stolen = 0;
        }
        if (Own is not { state: Buff.BuffState.Deactive or Buff.BuffState.Ideal } buff)
            return;

        SpecialPowerMeter meter = fight.Players.Fighter.specialMeter;
        bool canBeUsed = AreBothAlive && buff.Info.m_eBuffType switch
        {
            eBuffs.SP_OVERKILL => meter.IsInSpecial,
            eBuffs.THUG_WAYS => meter.FullSections < meter.Sections && fight.Opponents.Fighter.specialMeter.SpecialPowerPoints > 0,
            _ => true,
        };
        buff.state = canBeUsed ? Buff.BuffState.Ideal : Buff.BuffState.Deactive;
    }

    /// <summary>The share by which the buff increases the damage of the player's blows or specials.</summary>
    internal float DamageBonus(eDamageType type)
    {
        eBuffs needed = type == eDamageType.special ? eBuffs.SP_OVERKILL : eBuffs.DOUBLE_THREAT;
        return Own is { IsActive: true } buff && buff.Info.m_eBuffType == needed ? buff.Info.m_fAffectpercentage : 0;
    }

    /// <summary>The immediate effect of a buff.</summary>
    void Apply(Buff buff)
    {
        AnimationController rival = fight.Opponents.Fighter;
        switch (buff.Info.m_eBuffType)
        {
            case eBuffs.DIMINISHER:
                float damage = rival.m_objHealthSystem.MaxHealth * buff.Info.m_fAffectpercentage;
                rival.m_objHealthSystem.SetDamageInflicted(damage, eDamageType.lp_hp, bShowDamage: false);
                break;
            case eBuffs.LETHAL_STRIKE:
                fight.Players.Fighter.specialMeter.IncrementSPPToMax();
                break;
            case eBuffs.THUG_WAYS:
                _stolen = rival.specialMeter.SpecialPowerPoints;
                _stolenAt = Clock.Game.Now;
                rival.specialMeter.SpecialPowerPoints = 0;
                break;
        }
    }
}
