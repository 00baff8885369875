namespace Clankdown.Rules;

public sealed partial class Inbox
{
    /// <summary>The number of parcels in the last list.</summary>
    public static ref int Waiting => ref App.State<Known>().Waiting;

    /// <summary>Whether the services have answered, so that parcels can be collected.</summary>
    public static ref bool IsReady => ref App.State<Known>().IsReady;

    sealed class Known
    {
        public int Waiting;
        public bool IsReady;
    }
}
