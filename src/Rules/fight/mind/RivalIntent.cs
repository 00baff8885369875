namespace Clankdown.Rules;

/// <summary>What a rival is up to, as far as the player can see it.</summary>
public enum RivalIntent
{
    None,

    /// <summary>It rests: it stands open, and the floor is green.</summary>
    Rests,

    /// <summary>It draws back for a light combo.</summary>
    DrawsBack,

    /// <summary>It is in the middle of a combo: <see cref="NewAIController.NextBlow"/> follows.</summary>
    StrikesOn,
}
