namespace Clankdown.Rules;

/// <summary>
/// Dynamic difficulty: a player who loses to the same rivals again and again leaves dents in them:
/// they lack a share of their health and half as much of their power, so that nobody is stuck at one fight for ever.
/// </summary>
public static class Dents
{
    const int Many = 2;
    const int Patience = 2;     // lost fights after which each leaves deeper ones
    const int Slowness = 2;     // once rivals know a player's button mashing, one of so many lost fights leaves a dent
    const int OfMashing = 2;    // and no more than these
    const float OfFight = 0.1f, Deeper = 0.08f;
    const float OfHole = 0.3f;  // of a blow goes through each dent after the first ones, where otherwise only specials hurt

    /// <summary>The largest share of their health that rivals may lack.</summary>
    internal const float Most = 0.9f;

    /// <summary>Only the newest fight's rivals have them.</summary>
    public static float Share => IsNewest ? Math.Min(Globals.LostToSameRivals * OfFight + Math.Max(Globals.LostToSameRivals - Patience, 0) * Deeper, Most) : 0;

    /// <summary>Whether they leave rivals weaker than usual: some have prepared for the player and made up for them.</summary>
    public static bool AreFelt => Share > Math.Max(Renown.Share, 0);

    /// <summary>Whether they are many enough to speak of; not to somebody who always fights in the same way, and should hear what else there is to try.</summary>
    public static bool AreMany => IsNewest && Globals.LostToSameRivals >= Many && !ButtonMashing.IsKnown;

    /// <summary>
    /// The share of a blow's damage that goes through rivals whom only specials hurt. After so many lost fights their dents are holes:
    /// otherwise less health would not help somebody who lives by blows. The rivals of a challenge have none.
    /// </summary>
    public static float Holes => Globals.CurrentGameMode == eGameModes.LADDER && IsNewest ? Math.Clamp((Globals.LostToSameRivals - Patience) * OfHole, 0, 1) : 0;

    /// <summary>Whether the first hole has just been made.</summary>
    public static bool AreHolesNew => IsNewest && Globals.LostToSameRivals == Patience + 1;

    static bool LeavesDent => !ButtonMashing.IsKnown || ButtonMashing.LostFights % Slowness == 0 && Globals.LostToSameRivals < OfMashing;

    /// <summary>
    /// Whether the rivals are those of the newest fight: only they follow the player's luck.
    /// Until a new ladder's first fight is won, the furthest fight on record is still on the ladder before.
    /// </summary>
    internal static bool IsNewest => PlayerGameData.Instance is var game && game.IsPlayingLatestUnlockFight() && game.m_PlayingLadder >= game.m_UnlockedLadder;

    /// <summary>
    /// A fight has ended. Only blows leave dents: a player who does nothing or leaves meets undamaged rivals again.
    /// After many attempts the next rivals still have two thirds of the dents.
    /// </summary>
    internal static void Remember(bool isWon)
    {
        if (!IsNewest)
            return;

        if (isWon)
            Globals.LostToSameRivals = Globals.LostToSameRivals * 2 / 3;
        else if (LostFight.IsMeant)
        {
            ButtonMashing.Remember();
            if (LeavesDent)
                Globals.LostToSameRivals++;
        }
    }
}
