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
        if (input.Pressed(BuffKey) && Teams?.m_ptrConsumableButtons?.ElementAtOrDefault(currentPlayerIndex) is { Active: true })
            BuffSystem.instance.ProcessBuff();

        for (int i = 0; i < _specials.Length; i++)
            if (input.Pressed(SpecialKeys[i]) && _specials[i].Node.Active)
                PlayerSpBtnPressed(_specials[i].Node);

        for (int i = 0; i < BenchKeys.Length; i++)
            if (input.Pressed(BenchKeys[i]) && Waiting(i) is { } button)
            {
                PlayerRobotSwapBtnPressed(button.Node);
                return;
            }
    }
}
