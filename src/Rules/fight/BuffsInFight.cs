namespace Clankdown.Rules;

/// <summary>What each buff does in a fight, and when it can be used. The table of buffs has the amounts and durations.</summary>
public static class BuffsInFight
{
    extension(BuffSystem buffs)
    {
        /// <summary>The buff of the player's robot in the ring.</summary>
        public Buff? GetActiveBuff() => ThisFight.HasBuffs ? buffs.m_ActiveBuffList?.ElementAtOrDefault(Fight?.Players.Current ?? -1) : null;

        /// <summary>Whether an active buff keeps all rivals from tagging.</summary>
        internal bool KeepRivalsOut => ThisFight.HasBuffs && Array.Exists(buffs.m_ActiveBuffList ?? [], buff => buff is { m_eBuffType: eBuffs.ELECTRIC_STRINGS, IsActive: true });

        /// <summary>The player uses the buff, which costs one card. Does nothing once a robot in the ring is knocked out.</summary>
        public void ProcessBuff()
        {
            if (buffs.GetActiveBuff() is not { state: Buff.BuffState.Ideal } buff || buff.m_eBuffType == eBuffs.NONE)
                return;

            if (Fight is { } fight && (!fight.Opponents.InRing.IsAlive || !fight.Players.InRing.IsAlive))
                return;

            buff.State = Buff.BuffState.Active;
            PlayerGameData.Instance.DecreaseBuffCardByValue(buff.m_eBuffType, 1);
        }
    }

    extension(Buff buff)
    {
        /// <summary>Two buffs can only be used at the right moment, which depends on the special meters.</summary>
        public void UpdateBuffWhileSwapping()
        {
            if (buff.state is not (Buff.BuffState.Deactive or Buff.BuffState.Ideal) || Fight is not { } fight)
                return;

            SpecialPowerMeter meter = fight.Players.Robots[buff.m_iIndex].m_acRobot.specialMeter;
            bool canBeUsed = buff.m_eBuffType switch
            {
                eBuffs.SP_OVERKILL => meter.IsInSpecial,
                eBuffs.THUG_WAYS => (int)meter.sp_level < meter.MaxLevel && fight.Opponents.InRing.m_acRobot.specialMeter.specialPowerPoints > 0,
                _ => buff.state == Buff.BuffState.Ideal,
            };
            buff.State = canBeUsed ? Buff.BuffState.Ideal : Buff.BuffState.Deactive;
        }

        /// <summary>The immediate effect of a buff.</summary>
        internal void Apply(TagTeamController fight)
        {
            AnimationController robot = fight.Players.InRing.m_acRobot;
            AnimationController rival = fight.Opponents.InRing.m_acRobot;
            switch (buff.m_eBuffType)
            {
                case eBuffs.DIMINISHER:
                    rival.m_objHealthSystem.SetDamageInflicted(rival.m_objHealthSystem.MaxHealth * buff.m_fAffectpercentage, eDamageType.lp_hp, bShowDamage: false);
                    break;
                case eBuffs.LETHAL_STRIKE:
                    robot.specialMeter.IncrementSPPToMax();
                    break;
                case eBuffs.THUG_WAYS:
                    float stolen = rival.specialMeter.specialPowerPoints;
                    rival.specialMeter.DecreamentSPP(stolen);
                    fight.View.Carry(() => fight.Players.InRing.m_acRobot.specialMeter.TakeStolen(stolen));     // the player may have tagged meanwhile
                    break;
            }
        }

        /// <summary>The share by which the buff increases the damage of the player's blows or specials.</summary>
        internal float DamageBonus(eDamageType type)
        {
            eBuffs needed = type == eDamageType.special ? eBuffs.SP_OVERKILL : eBuffs.DOUBLE_THREAT;
            return buff.IsActive && buff.m_eBuffType == needed ? buff.m_fAffectpercentage : 0;
        }
    }

    /// <summary>Another robot of the player is in the ring: its own buff can be used.</summary>
    internal static void Offer(TagTeamController fight)
    {
        if (BuffSystem.Instance.GetActiveBuff() is not { } buff)
            return;

        if (buff.m_eBuffType != eBuffs.NONE)
            buff.UpdateBuffWhileSwapping();
        fight.View.OfferBuff(fight.Players.Current);
    }

    /// <summary>A buff has changed its state: if the player has used it, it takes effect.</summary>
    internal static void Hear(Buff buff)
    {
        if (Fight is not { } fight || !buff.IsActive || buff != BuffSystem.Instance.GetActiveBuff())
            return;

        fight.View.Use(buff, fight.Players.InRing.m_acRobot);
        buff.Apply(fight);
        if (!buff.isThisTimeBase)
            BuffSystem.Instance.SetBuffCompleted(buff);
    }

    static TagTeamController? Fight => TagTeamController.Instance_TagteamController;
}
