namespace Clankdown.Rules;

public sealed partial class Inbox
{
    /// <summary>Parcels in the last list.</summary>
    public static ref int Waiting => ref App.State<Known>().Waiting;

    /// <summary>The services have answered: parcels can be collected.</summary>
    public static ref bool IsReady => ref App.State<Known>().IsReady;

    sealed class Known
    {
        public int Waiting;
        public bool IsReady;
    }
}
