namespace Clankdown.Game;

/// <summary>Both teams before a fight of a challenge.</summary>
public sealed class ChallengePrefightScreen : LaterScreen
{
    /// <summary>Turns the teams to their support cards and back.</summary>
    public void OpponentSupportCardButtonPressed() { }
}
