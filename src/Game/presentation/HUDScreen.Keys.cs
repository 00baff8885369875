namespace Clankdown.Game;

/// <content>The fight's buttons on the keyboard.</content>
public sealed partial class HUDScreen
{
    const Key BuffKey = Key.Digit4;

    static readonly Key[] SpecialKeys = [Key.Digit1, Key.Digit2, Key.Digit3];

    /// <summary>The upper and the lower robot that wait.</summary>
    static readonly Key[] BenchKeys = [Key.Q, Key.E];

    void TakeKeys(Input input)
    {
        if (input.Pressed(BuffKey) && Teams?.m_objconsumable is { Active: true })
            BuffSystem.instance.ProcessBuff();

        for (int i = 0; i < _specials.Length; i++)
            if (input.Pressed(SpecialKeys[i]) && _specials[i].Node.Active)
                PlayerSpBtnPressed(_specials[i].Node);

        int waiting = 0;
        for (int i = 0; i < _playerButtons.Count; i++)
            if (i != Teams?.currentPlayerIndex && _playerButtons[i].Node.On && waiting < BenchKeys.Length && input.Pressed(BenchKeys[waiting++]))
            {
                PlayerRobotSwapBtnPressed(_playerButtons[i].Node);
                return;
            }
    }
}
