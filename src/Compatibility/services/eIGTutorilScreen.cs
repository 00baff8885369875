namespace Clankdown.Compatibility;

/// <summary>The tutorial's funnel: the stages of the first lessons that <see cref="FireBaseAnalyticsManager"/> counts.</summary>
public enum eIGTutorilScreen
{
    FIGHT_END_TUTORIAL = 9,
}
