using System.Numerics;

namespace Clankdown.Game;

/// <content>The buttons of the buffs that the player has brought along: one for each robot, shown while it fights.</content>
public sealed partial class TagTeamController
{
    /// <summary>Empty where a robot has no buff; none in fights without buffs.</summary>
    public Node?[]? m_ptrConsumableButtons;

    public void CreateBuffs()
    {
        if (BuffSystem.Instance.m_ActiveBuffList is not { } buffs || m_objconsumable == null)
            return;

        m_ptrConsumableButtons = new Node?[buffs.Length];
        for (int i = 0; i < buffs.Length; i++)
            if (buffs[i].m_eBuffType != eBuffs.NONE && Content.Make("Prefabs/BuffPrefab", m_objconsumable) is { } button)
            {
                string name = buffs[i].m_eBuffType.ToString().ToLowerInvariant();
                button.Name = buffs[i].m_iIndex.ToString(Globals.ci);
                (button.Position, button.Scale) = (Vector3.Zero, Vector3.One);
                (button.Get<BuffAnimationController>() ?? button.Add<BuffAnimationController>()).Show(buffs[i], name, name + "_deactive");
                button.On = false;
                m_ptrConsumableButtons[i] = button;
            }
    }

    /// <summary>Another robot of the player fights: its own buff can be used.</summary>
    public void SwapeBuffButtons(int index)
    {
        if (m_ptrConsumableButtons == null)
            return;

        for (int i = 0; i < m_ptrConsumableButtons.Length; i++)
            if (m_ptrConsumableButtons[i] is { } button)
                button.On = i == index;
        if (m_ptrConsumableButtons.ElementAtOrDefault(index)?.Get<BuffAnimationController>() is { } icon)
        {
            icon.m_ptrBuff.UpdateBuffWhileSwapping();
            icon.UpdateStateWhileSwap();
        }

        if (BuffSystem.Instance.GetActiveBuff() is not { } buff)
            Log.Error("active buff is null");
        else if (buff is { IsActive: true, m_eBuffType: eBuffs.ELECTRIC_STRINGS })
            m_objHud?.ShowElectric_stringsEffect();
    }
}
