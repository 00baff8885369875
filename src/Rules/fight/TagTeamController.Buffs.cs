namespace Clankdown.Rules;

/// <content>The player's buffs: one for each robot, to be used while it fights.</content>
public sealed partial class TagTeamController
{
    /// <summary>Enables the player's buffs.</summary>
    public bool HasBuffs { get; }

    /// <summary>Another robot of the player is in the ring: its own buff can be used.</summary>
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

    void HearBuff(Buff buff)
    {
        if (!buff.IsActive || buff != BuffSystem.Instance.GetActiveBuff())
            return;

        View.Use(buff, _players.InRing.m_acRobot);
        buff.Apply(this);
        if (!buff.isThisTimeBase)
            BuffSystem.Instance.SetBuffCompleted(buff);
    }
}
