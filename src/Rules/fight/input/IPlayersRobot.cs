namespace Clankdown.Rules;

/// <summary>The player's robot in the ring, as far as the input knows it: what it asks there, and what it tells.</summary>
public interface IPlayersRobot
{
    eCharacterState State { get; }

    /// <summary>A quick-time event has been won: the blow that it earns.</summary>
    void ExecuteQTE(eCharacterState action);

    /// <summary>A wrong swipe has ended the quick-time event.</summary>
    void StopQTE();

    /// <summary>The quick-time event still waits for its swipe: this input was none.</summary>
    void AskAgain();
}
