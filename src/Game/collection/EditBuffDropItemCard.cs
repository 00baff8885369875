namespace Clankdown.Game;

/// <summary>A buff's card that can be dragged to a place in the team before a fight.</summary>
public sealed partial class EditBuffDropItemCard : DragItem
{
    /// <summary>A buff was taken from those at hand, or given back.</summary>
    public static ref Action<eBuffs>? buffValueChanged => ref App.State<Events>().Changed;

    sealed class Events
    {
        public Action<eBuffs>? Changed;
    }
}
