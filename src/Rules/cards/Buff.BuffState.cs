namespace Clankdown.Rules;

public partial class Buff
{
    /// <summary>The state of a buff in this fight.</summary>
    public enum BuffState
    {
        None = -1,
        Deactive,
        Ideal,
        Active,
        Completed,
    }
}
