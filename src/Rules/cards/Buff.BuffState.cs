namespace Clankdown.Rules;

public partial class Buff
{
    /// <summary>How far a buff has come in this fight.</summary>
    public enum BuffState
    {
        None = -1,
        Deactive,
        Ideal,
        Active,
        Completed,
    }
}
