namespace Clankdown.Rules;

/// <summary>What a rival is up to, as far as the player can see it.</summary>
public enum RivalIntent
{
    None,

    /// <summary>It draws back for a light combo.</summary>
    DrawsBack,

    /// <summary>It is in the middle of a combo: <see cref="NewAIController.NextBlow"/> follows.</summary>
    StrikesOn,

    /// <summary>Its combo or its guard is over. It comes nearer, and then rests.</summary>
    WillRest,

    /// <summary>It rests, or will at once: it stands open, and the floor is green.</summary>
    Rests,

    /// <summary>The floor is green no more, but a blow that was begun in time still lands, and so does the next one of that combo.</summary>
    RestEnds,
}
