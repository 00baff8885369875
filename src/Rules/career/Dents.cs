namespace Clankdown.Game;

/// <summary>Rivals of the newest fight do not recover fully from players who come back again and again, so nobody is stuck before it.</summary>
public static class Dents
{
    const int TriesAlone = 3;
    const float OfTry = 0.05f, Most = 0.4f;

    /// <summary>The share of their health that the rivals lack by now.</summary>
    public static float Share =>
        PlayerGameData.Instance.IsPlayingLatestUnlockFight() ? Math.Clamp((Globals.NoOfAttemptsForSameFight - TriesAlone + 1) * OfTry, 0, Most) : 0;

    /// <summary>They show for the first time.</summary>
    public static bool AreNew => Share > 0 && Globals.NoOfAttemptsForSameFight == TriesAlone;
}
