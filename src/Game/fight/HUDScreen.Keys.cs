using System.Numerics;

namespace Clankdown.Game;

/// <content>Keyboard shortcuts for the buttons of the HUD.</content>
public sealed partial class HUDScreen
{
    void TakeKeys(Input input)
    {
        if (input.Pressed(FightKeys.Buff))
            _buffs?.Use();

        if (Teams is { QuickTime.IsActive: true })           // it has hidden the other buttons
            return;

        for (int i = 0; i < _specials.Length; i++)
            if (input.Pressed(FightKeys.Specials[i]))
                PressSpecial(i);

        for (int i = 0; i < FightKeys.Bench.Count; i++)
            if (input.Pressed(FightKeys.Bench[i]) && Waiting(i) is { } button)
            {
                PlayerRobotSwapBtnPressed(button.Node);
                return;
            }
    }

    /// <summary>A special that is locked or not charged yet says so.</summary>
    void PressSpecial(int special)
    {
        if (_specials[special].Node is { Active: true } button)
            PlayerSpBtnPressed(button);
        else if (_hidePart.Scale == Vector3.Zero)
            return;
        else if (_locks.GetValueOrDefault((eSpecialPowerType)special) is { Active: true })
            ExplainLock((eSpecialPowerType)special);
        else
            RingSounds.Refuse();
    }
}
