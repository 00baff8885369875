namespace Clankdown.Rules;

/// <summary>
/// Button mashing: the player loses fight after fight and never raises a guard. Rivals get used to that, or the career could be won with closed eyes.
/// One raised guard in a lost fight, and they have to learn it anew.
/// </summary>
static class ButtonMashing
{
    const int Surprises = 3;        // lost fights until rivals know it
    const int OpenBook = 25;        // and until they know every blow by heart

    public static bool IsKnown => LostFights > Surprises;
    public static bool IsKnownByHeart => LostFights >= OpenBook;

    /// <summary>How many in a row without a guard.</summary>
    public static int LostFights => Globals.LostInSameWay;

    static bool HasGuarded => FightAnalysisData.Instance.IsNoDamageTaken() || FightAnalysisData.Instance.GetTotalBlocked() > 0;

    /// <summary>A fight has been lost.</summary>
    public static void Remember() => Globals.LostInSameWay = HasGuarded ? 0 : LostFights + 1;
}
