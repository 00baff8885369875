namespace Clankdown.Game;

/// <summary>What a foreman says when the player returns to its works: a beaten one greets, another one comments on several defeats.</summary>
static class Greeting
{
    const int Defeats = 3;          // by the same rivals

    /// <summary>The text key; null if it was said since the game was started.</summary>
    /// <param name="tier">From 0.</param>
    public static string? Next(int tier)
    {
        string kind = tier <= PlayerGameData.Instance.m_MaxTierCompleted ? "visit" : Globals.NoOfAttemptsForSameFight >= Defeats ? "again" : "";
        return kind != "" && App.State<Data>().Said.Add(kind + tier) ? $"foreman_{kind}_Tier{tier + 1}" : null;
    }

    sealed class Data
    {
        public HashSet<string> Said { get; } = [];
    }
}
