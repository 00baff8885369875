namespace Clankdown.Rules;

/// <summary>
/// Button mashing: the player loses fight after fight, never raises a guard and hardly follows an arrow. Rivals get used to that, or the career could be won with closed eyes.
/// One raised guard in a lost fight, or most of its arrows followed, and they have to learn it anew.
/// </summary>
static class ButtonMashing
{
    const int Surprises = 3;        // lost fights until rivals know it
    const int OpenBook = 25;        // and until they know every blow by heart
    const int NoLuck = 3;           // arrows that nobody follows with closed eyes

    public static bool IsKnown => LostFights > Surprises;
    public static bool IsKnownByHeart => LostFights >= OpenBook;

    /// <summary>How many in a row without a look.</summary>
    public static int LostFights => Globals.LostInSameWay;

    static bool HasLooked
    {
        get
        {
            FightAnalysisData fight = FightAnalysisData.Instance;
            return fight.IsNoDamageTaken() || fight.GetTotalBlocked() > 0 || fight.ArrowsFollowed >= NoLuck && fight.ArrowsFollowed * 2 > fight.Arrows;
        }
    }

    /// <summary>A fight has been lost.</summary>
    public static void Remember() => Globals.LostInSameWay = HasLooked ? 0 : LostFights + 1;
}
