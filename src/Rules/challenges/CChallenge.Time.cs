namespace Clankdown.Rules;

/// <content>When the challenge is open, by the clock of the services.</content>
public sealed partial class CChallenge
{
    const string Always = "NA";

    /// <summary>Dates in the services' time; one "NA" among them: open at any time.</summary>
    public string m_sStartTime = Always, m_sEndTime = Always, m_sVisibilityTime = Always;

    /// <summary>The state at the last time somebody asked for it.</summary>
    public eChallangeState m_state;

    bool IsUntimed => m_sStartTime == Always || m_sEndTime == Always || m_sVisibilityTime == Always;

    /// <summary>What is left until it ends or, if it has not begun, until it begins. Keeps the state up to date.</summary>
    public string GetRemainingTime() => !Look() ? "" : m_state switch
    {
        eChallangeState.EXPIRED => "00:00:00:00",
        eChallangeState.ACTIVE => GetTimeFormat(TimeUtility.GetRemainingTime(m_sEndTime)),
        eChallangeState.INACTIVE => GetTimeFormat(TimeUtility.GetRemainingTime(m_sStartTime)),
        _ => "",
    };

    /// <summary>Whether it has closed by now, whatever the last look has shown.</summary>
    internal bool HasExpired()
    {
        Look();
        return m_state == eChallangeState.EXPIRED;
    }

    public static string GetTimeFormat(TimeSpan t) =>
        t.Days != 0 ? $"{t.Days:D2}d:{t.Hours:D2}h:{t.Minutes:D2}m:{t.Seconds:D2}s"
        : t.Hours != 0 ? $"{t.Hours:D2}h:{t.Minutes:D2}m:{t.Seconds:D2}s"
        : $"{t.Minutes:D2}m:{t.Seconds:D2}s";

    /// <summary>Whether it is listed now: one that is announced is shown to everybody, an open one to those who own its robot.</summary>
    internal bool IsListed() => Look() && (m_state == eChallangeState.INACTIVE || m_state != eChallangeState.EXPIRED && CheckVisibility());

    /// <summary>False while it has not been announced yet.</summary>
    bool Look()
    {
        if (IsUntimed)
            m_state = eChallangeState.ALWAYS_ACTIVE;
        else if (TimeUtility.IsItPast(m_sEndTime))
            m_state = eChallangeState.EXPIRED;
        else if (TimeUtility.IsCurrentlyRunning(m_sStartTime, m_sEndTime))
            m_state = eChallangeState.ACTIVE;
        else if (TimeUtility.isFutureChallengeVisible(m_sVisibilityTime))
            m_state = eChallangeState.INACTIVE;
        else
            return false;
        return true;
    }

    bool HasGoodDates(TableRow row) =>
        IsUntimed || Array.TrueForAll([m_sStartTime, m_sEndTime, m_sVisibilityTime], date =>
            DateTime.TryParse(date, Globals.ci, out _) || row.Fail("date:", $"\"{date}\" is none (write 12-31-2026|18:00)"));

    static string DateOf(string field) => field.Replace('-', '/').Replace('|', ' ');
}
