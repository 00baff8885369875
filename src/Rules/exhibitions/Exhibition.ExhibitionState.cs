namespace Clankdown.Rules;

public partial class Exhibition
{
    /// <summary>How far the day's exhibition has come.</summary>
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
