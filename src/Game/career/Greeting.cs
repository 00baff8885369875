namespace Clankdown.Game;

/// <summary>What a foreman says when the player returns to its works: a greeting if it was beaten, otherwise a comment after several defeats.</summary>
static class Greeting
{
    const int Defeats = 3;          // by the same rivals

    /// <summary>The text key; null if there is nothing to say, or it was said since the game was started.</summary>
    /// <param name="tier">From 0.</param>
    public static string? Next(int tier)
    {
        string kind;
        if (Career.IsWorksWon(tier))
            kind = "visit";
        else if (Career.Tries >= Defeats)
            kind = "again";
        else
            return null;

        string greeting = $"foreman_{kind}_Tier{tier + 1}";
        return ThisLaunch.Now.Greetings.Add(greeting) ? greeting : null;
    }
}
