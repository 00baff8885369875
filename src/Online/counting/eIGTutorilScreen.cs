namespace Clankdown.Online;

/// <summary>The stages of the first lessons, as far as they are counted by <see cref="FireBaseAnalyticsManager"/>.</summary>
public enum eIGTutorilScreen
{
    FIGHT_END_TUTORIAL = 9,
}
