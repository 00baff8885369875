namespace Clankdown.Rules;

/// <summary>
/// Rubber banding: a player who wins fight after fight becomes known, and the next rivals prepare for it: they are tougher and hit harder.
/// A defeat costs the name of several wins, unless the fight was given away. So everybody meets rivals worth the name, whatever they have bought or won elsewhere.
/// In the late works a player who loses often is underrated: rivals come worse prepared than usual.
/// But against somebody who loses on and on by button mashing they prepare as well as they can.
/// </summary>
public static class Renown
{
    const float OfWin = 0.03f, OfMissingWin = 0.035f;
    const int WinsLostByDefeat = 4;
    const int Unheard = 4;              // wins in a row that nobody talks about yet
    const int LateWorks = 5;            // from 0
    const int Underrated = 6;           // wins that the worst name lacks
    const float AsWellAsTheyCan = 0.65f;
    const int Fortune = 50_000;         // digi points that buy more than two of the best robots

    /// <summary>The most that rivals prepare, works by works.</summary>
    static readonly float[] Most = [0, 0.1f, 0.05f, 0.06f, 0.25f, 0.6f, 0.5f, 0.55f, 0.55f];

    /// <summary>How much more health the rivals of the newest fight have; their power grows by half of it. Below 0 they have less.</summary>
    public static float Share =>
        !Dents.IsNewest ? 0
        : IsOpenBook ? AsWellAsTheyCan
        : Math.Clamp((Globals.Renown - Unheard) * OfWin, 0, Highest) + Math.Min(Globals.Renown, 0) * OfMissingWin;

    /// <summary>Whether rivals know the player's every blow.</summary>
    internal static bool IsOpenBook => PlayerGameData.Instance.m_PlayingTier >= LateWorks && ButtonMashing.IsKnownByHeart;

    static float Highest => Most[Math.Clamp(PlayerGameData.Instance.m_PlayingTier, 0, Most.Length - 1)];

    /// <summary>Nobody underrates a player whose button mashing they know, or who could buy better robots at any time.</summary>
    static int Lowest => PlayerGameData.Instance.m_PlayingTier < LateWorks || ButtonMashing.IsKnown || PlayerGameData.Instance.m_Wallet.DigiPoint >= Fortune ? 0 : -Underrated;

    /// <summary>A fight has ended.</summary>
    internal static void Remember(bool isWon)
    {
        if (!Dents.IsNewest)
            return;

        if (isWon)
            Globals.Renown = Math.Min(Globals.Renown + 1, Unheard + (int)(Highest / OfWin));
        else if (LostFight.IsMeant)
            Globals.Renown = Math.Max(Globals.Renown - WinsLostByDefeat, Lowest);
    }
}
