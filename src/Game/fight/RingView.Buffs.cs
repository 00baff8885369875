namespace Clankdown.Game;

/// <content>Shows that the player uses a buff.</content>
public sealed partial class RingView
{
    public override void Use(Buff buff, AnimationController robot)
    {
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        switch (buff.m_eBuffType)
        {
            case eBuffs.SP_OVERKILL:
                robot.ShowSP_OverKillEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DOUBLE_THREAT:
                robot.ShowDoyble_ThreatEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DIMINISHER:
                Hud?.Rival.Health.FlashLoss();
                robot.ShowDiminisherEffect();
                break;
            case eBuffs.LETHAL_STRIKE:
                robot.Showlethal_strikeEffect();
                break;
            case eBuffs.THUG_WAYS:
                robot.ShowThung_WaysEffect();
                break;
        }
    }

    public override void Carry(Action arrived)
    {
        if (Hud == null)
            arrived();
        else
            Hud.Stolen.Fly(arrived);
    }
}
