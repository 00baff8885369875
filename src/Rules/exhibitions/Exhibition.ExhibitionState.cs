namespace Clankdown.Rules;

public partial class Exhibition
{
    /// <summary>The state of the day's exhibition.</summary>
    public enum ExhibitionState
    {
        None = -1,
        ReadyForPrepone,
        Fight,
        Intransit,
        Claim,
        Completed,
    }
}
