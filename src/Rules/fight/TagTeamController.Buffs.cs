namespace Clankdown.Game;

/// <content>The buffs that the player has brought along: one for each robot, to be used while it fights.</content>
public sealed partial class TagTeamController
{
    /// <summary>Another robot of the player fights: its own buff can be used.</summary>
    public void SwapeBuffButtons(int index)
    {
        if (!HasBuffs)
            return;

        if (BuffSystem.Instance.GetActiveBuff() is not { } buff)
            Log.Error("active buff is null");
        else if (buff.m_eBuffType != eBuffs.NONE)
            buff.UpdateBuffWhileSwapping();
        View.OfferBuff(index);
    }

    /// <summary>What the player's buff does once it is used.</summary>
    void Use(Buff buff)
    {
        if (!buff.IsActive || buff != BuffSystem.Instance.GetActiveBuff())
            return;

        (AnimationController robot, AnimationController rival) = (GetCurrentPlayer().m_acRobot, GetCurrentOpponent().m_acRobot);
        View.Use(buff, robot);
        switch (buff.m_eBuffType)
        {
            case eBuffs.DIMINISHER:
                rival.m_objHealthSystem!.SetDamageInflicted(rival.m_objHealthSystem.MaxHealth * buff.m_fAffectpercentage, eDamageType.lp_hp, false);
                break;
            case eBuffs.LETHAL_STRIKE:
                robot.specialMeter!.IncrementSPPToMax();
                break;
            case eBuffs.ELECTRIC_STRINGS:
                SetSwapTime(RobotType.OPPONENT, buff.m_fActiveTime);
                break;
            case eBuffs.THUG_WAYS:
                float stolen = rival.specialMeter!.specialPowerPoints;
                rival.specialMeter.DecreamentSPP(stolen);
                View.Carry(() => Receive(stolen));
                break;
        }
        if (!buff.isThisTimeBase)
            BuffSystem.Instance.SetBuffCompleted(buff);
    }

    /// <summary>The stolen points go to whoever stands in the ring by now.</summary>
    void Receive(float points)
    {
        SpecialPowerMeter meter = GetCurrentPlayer().m_acRobot.specialMeter!;
        meter.Set_SPP_StealValue(points);
        meter.IncrementSPP_OnThungWays();
    }
}
