using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Clankdown.Game;

/// <content>The player's buffs: their buttons, and what one looks like that is used.</content>
public sealed partial class RingView
{
    public Node? BuffPlace { get; private set; }

    /// <summary>Empty where a robot has no buff; none in fights without buffs.</summary>
    public Node?[]? BuffButtons { get; set; }

    public override void OfferBuff(int index)
    {
        if (BuffButtons == null)
            CreateBuffs();
        for (int i = 0; i < BuffButtons.Length; i++)
            BuffButtons[i]?.On = i == index;
        BuffButtons.ElementAtOrDefault(index)?.Get<BuffAnimationController>()?.UpdateStateWhileSwap();
        if (BuffSystem.Instance.GetActiveBuff() is { IsActive: true, m_eBuffType: eBuffs.ELECTRIC_STRINGS })
            Hud?.ShowElectric_stringsEffect();
    }

    public override void Use(Buff buff, AnimationController robot)
    {
        Globals.PlayMenuSound(eSoundName.X5_sfx_card_active);
        switch (buff.m_eBuffType)
        {
            case eBuffs.SP_OVERKILL:
                robot.ShowSP_OverKillEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DOUBLE_THREAT:
                robot.ShowDoyble_ThreatEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DIMINISHER:
                Hud?.ShowDiminisherEffect();
                robot.ShowDiminisherEffect();
                break;
            case eBuffs.LETHAL_STRIKE:
                robot.Showlethal_strikeEffect();
                break;
            case eBuffs.ELECTRIC_STRINGS:
                Hud?.ShowElectric_stringsEffect();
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
            Hud.PlayThung_WaysAnimation(arrived);
    }

    [MemberNotNull(nameof(BuffButtons))]
    void CreateBuffs() => BuffButtons = [.. (BuffSystem.Instance.m_ActiveBuffList ?? []).Select(MakeBuffButton)];

    Node? MakeBuffButton(Buff buff)
    {
        if (buff.m_eBuffType == eBuffs.NONE || Content.Make("Prefabs/BuffPrefab", BuffPlace) is not { } button)
            return null;

        string name = buff.m_eBuffType.ToString().ToLowerInvariant();
        (button.Name, button.Position, button.Scale, button.On) = (buff.m_iIndex.ToString(Globals.ci), Vector3.Zero, Vector3.One, false);
        (button.Get<BuffAnimationController>() ?? button.Add<BuffAnimationController>()).Show(buff, name, name + "_deactive");
        return button;
    }
}
