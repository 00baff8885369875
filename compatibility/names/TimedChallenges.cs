/*
 * Lets scripts give challenges opening dates and visibility conditions, and works out from them
 * whether a challenge is open. The texts are attached to the challenge and stay unparsed until
 * m_state asks TimeUtility, which compares them with GameDate.Now. The lists of visible categories
 * and challenges apply no such condition and return everything.
 */
namespace Clankdown.Compatibility;

/// <summary>Challenges once were open between two dates. Today they always are: only scripts read the dates.</summary>
public static class TimedChallenges
{
    const string Always = "NA";

    extension(CChallenge it)
    {
        /// <summary>Dates in UTC; "NA": always open.</summary>
        public string m_sStartTime { get => Attached.Get(it, Always); set => Attached.Set(it, value); }
        public string m_sEndTime { get => Attached.Get(it, Always); set => Attached.Set(it, value); }
        public string m_sVisibilityTime { get => Attached.Get(it, Always); set => Attached.Set(it, value); }
        // One "NA" among the three is enough: a challenge with start and end set but no visibility
        // date still counts as always active.
        internal bool IsUntimed => it.m_sStartTime == Always || it.m_sEndTime == Always || it.m_sVisibilityTime == Always;
        // The end is tested before the start, since both have passed once a challenge is over; the
        // other way round it would stay ACTIVE. An unreadable start leaves it INACTIVE.
        public eChallangeState m_state =>
            it.IsUntimed ? eChallangeState.ALWAYS_ACTIVE
            : TimeUtility.IsItPast(it.m_sEndTime) ? eChallangeState.EXPIRED
            : TimeUtility.IsItPast(it.m_sStartTime) ? eChallangeState.ACTIVE
            : eChallangeState.INACTIVE;

        /// <summary>The robot that a player needs to see it; "none": everybody sees it.</summary>
        public string m_sVisibilityCondition { get => Attached.Get(it, $"{eRobotCardName.none}"); set => Attached.Set(it, value); }
        public bool IsVisible => Strings.FindMember<eRobotCardName>(it.m_sVisibilityCondition) is null or eRobotCardName.none or { IsOwned: true };
    }

    extension(CCategory it)
    {
        public List<eRobotCardName> m_sVisiblityRobots { get => Attached.Get<List<eRobotCardName>>(it, [eRobotCardName.none]); set => Attached.Set(it, value); }
        // Owning one of the listed robots is enough. An empty list hides the category, which is
        // why the fallback holds none.
        public bool IsVisible => it.m_sVisiblityRobots.Exists(robot => robot == eRobotCardName.none || robot.IsOwned);
        public List<List<CChallenge>> m_VisibleGroup => it.m_groups;
        public int GetVisibleChallengesTotalCount() => it.challenges.Count;
    }

    extension(Categories it)
    {
        public List<CCategory> GetVisibleCategories() => it.m_categories;
        // ALWAYS_ACTIVE does not count as timed, and an index outside the list gives false.
        public bool IsContainsAnyTimedChallenge(int val) =>
            it.m_categories.ElementAtOrDefault(val)?.challenges.Exists(challenge => challenge.m_state == eChallangeState.ACTIVE) == true;
    }
}

/// <summary>Whether a challenge is open now.</summary>
public enum eChallangeState { ALWAYS_ACTIVE, ACTIVE, INACTIVE, EXPIRED }

/// <summary>Compares dates in texts with the game's.</summary>
public static class TimeUtility
{
    /// <summary>Time until a date; negative if it has passed.</summary>
    public static TimeSpan GetRemainingTime(string date) => Read(date) - GameDate.Now;
    /// <summary>
    /// At the exact moment a date is neither past nor future, but IsTimeOver already holds.
    /// </summary>
    public static bool IsItPast(string date) => GetRemainingTime(date) < TimeSpan.Zero;
    public static bool IsItFuture(string date) => GetRemainingTime(date) > TimeSpan.Zero;
    public static bool IsCurrentlyRunning(string start, string end) => IsItPast(start) && IsItFuture(end);
    public static bool isFutureChallengeVisible(string visibleFrom) => IsItPast(visibleFrom);
    public static bool IsTimeOver(string date) => GetRemainingTime(date) <= TimeSpan.Zero;
    public static TimeSpan timeDiff(string start, string end) => Read(end) - Read(start);
    public static string GetRemainingTimeInString(string date)
    {
        TimeSpan left = date == "" || IsTimeOver(date) ? TimeSpan.Zero : GetRemainingTime(date);
        // The largest unit that is not zero picks the format: 26 hours give "01D:02H:00M:00S", 5
        // minutes "05M:00S".
        return left.ToString(left.Days > 0 ? @"dd\D\:hh\H\:mm\M\:ss\S" : left.Hours > 0 ? @"hh\H\:mm\M\:ss\S" : @"mm\M\:ss\S");
    }

    /// <summary>
    /// A text that cannot be read becomes the latest possible date, so it never counts as past.
    /// </summary>
    static DateTime Read(string date) => DateTime.TryParse(date, CultureInfo.InvariantCulture, out DateTime value) ? value : DateTime.MaxValue;
}
