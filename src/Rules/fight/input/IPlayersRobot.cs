namespace Clankdown.Rules;

/// <summary>The player's robot in the ring, as the input sees it.</summary>
public interface IPlayersRobot
{
    eCharacterState State { get; }

    /// <summary>The light blow that it has just begun was the beginning of a drag: another one may take its place. False once it has landed.</summary>
    bool DrawBack();

    /// <summary>A quick-time event was won: strikes the blow that it earns.</summary>
    void ExecuteQTE(eCharacterState action);

    /// <summary>A wrong swipe has ended the quick-time event.</summary>
    void StopQTE();

    /// <summary>The quick-time event is still waiting for its swipe: this input was none.</summary>
    void AskAgain();
}
