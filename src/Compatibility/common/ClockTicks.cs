using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>Points in time that a preference keeps, in ten-millionths of a second since the year 1.</summary>
public static class ClockTicks
{
    extension(Clock)
    {
        public static long GetCurrentTicks() => Clock.Wall.GetLocalNow().Ticks;

        public static void SaveTicks(string key) => Prefs.Set($"{key}ticks", Clock.GetCurrentTicks().ToString(CultureInfo.InvariantCulture));

        /// <summary>0 when there is none.</summary>
        public static long GetSavedTicks(string key) => Util.ConvertStringToLong(Prefs.GetText($"{key}ticks"), 0);
    }
}
