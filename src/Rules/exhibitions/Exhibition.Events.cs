namespace Clankdown.Rules;

/// <content>The events that tell how far the exhibition has come.</content>
public sealed partial class Exhibition
{
    public static ref Action<Exhibition>? OnExhibitionStateChangedEvent => ref App.State<Events>().Changed;
    public static ref Action<Exhibition>? OnExhibitionIntransitEvent => ref App.State<Events>().Begun;
    public static ref Action<Exhibition>? OnExhibitionCanceledEvent => ref App.State<Events>().Canceled;
    public static ref Action<Exhibition>? OnExhibitionClaimEvent => ref App.State<Events>().Fought;

    sealed class Events
    {
        public Action<Exhibition>? Changed, Begun, Canceled, Fought;
    }
}
