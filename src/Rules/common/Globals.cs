using System.Globalization;

namespace Clankdown.Rules;

/// <summary>
/// Constants and helpers that are used everywhere.
/// What belongs to a subject stands there, as <c>extension(Globals)</c>: what scenes pass on in <see cref="SceneHandover"/>, lessons in <see cref="Lessons"/>.
/// </summary>
public static partial class Globals
{
    public const int MAX_TIERS = (int)eTiers.MAX_TIERS;
    public const int MAX_LADDERS_PER_TIER = 8;
    public const int MAX_PLAYERS_IN_EACH_TEAM = 3;

    /// <summary>Dates are read and written with it: month, day, year.</summary>
    public static readonly CultureInfo ci = CultureInfo.InvariantCulture;
}
