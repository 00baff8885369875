namespace Clankdown.Rules;

/// <summary>The player's robot in the ring, as the input sees it.</summary>
public interface IPlayersRobot
{
    eCharacterState State { get; }

    /// <summary>Takes back the light blow that has just begun, because the click became a drag. False if the blow has already landed.</summary>
    bool DrawBack();

    /// <summary>A quick-time event was won: strikes the blow that it earns.</summary>
    void ExecuteQTE(eCharacterState action);

    /// <summary>A wrong swipe has ended the quick-time event.</summary>
    void StopQTE();

    /// <summary>The input was no swipe: the quick-time event goes on waiting.</summary>
    void AskAgain();
}
