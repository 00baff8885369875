using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// A card that can be dragged between a shelf and slots of one card each. A full slot gives its card to where the new one came from.
/// Nothing is saved: the screen reads its slots when it is left.
/// </summary>
public sealed class UIDragDropItemCard : DragItem
{
    const float Rest = 0.5f;                               // seconds before the next card can be taken
    const float Tilt = -4;

    float _scale;

    public Action? Dropped { get; set; }

    /// <summary>A card is being dragged, or has just been dropped. Holds for all cards.</summary>
    public static ref bool isBusy => ref App.State<Data>().IsBusy;

    public override bool IsLoose => !isBusy;

    /// <summary>Upwards only in a shelf, so that other ways scroll it.</summary>
    public Lift restriction
    {
        get => Lift;
        set => Lift = value;
    }

    public override void OnDragDropStart()
    {
        isBusy = true;
        _scale = Node.Scale.X;
        Node.Scale = Vector3.One;
        Node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(Tilt));
    }

    public override void OnDragDropRelease(Node? surface)
    {
        UIDragDropContainerSlot? slot = surface?.Above<UIDragDropContainerSlot>();
        if (slot is { Active: true, reparentTarget: { } target })
        {
            if (target.Children is [var occupant, ..])
                SendAway(occupant);
            Globals.PlayMenuSound(eSoundName.X5_sfx_card_assign);
        }
        else if (surface != null)
            Globals.PlayMenuSound(eSoundName.X5_sfx_card_removed);

        (Node.Scale, Node.Rotation) = (new(_scale), Quaternion.Identity);
        base.OnDragDropRelease(slot?.Node ?? surface);     // the surface may be the card that has just gone
        Settle();
        Dropped?.Invoke();
        After(Rest, Reset);
    }

    /// <summary>Moves the card into another grid.</summary>
    public void UpdateParent(Node newParent)
    {
        MoveTo(newParent);
        Settle();
    }

    public void Reset() => isBusy = false;

    protected override void OnCreate() => Reset();

    /// <summary>A card that goes while it is dragged holds up no other.</summary>
    protected override void OnDestroy() => Reset();

    /// <summary>The card that was here goes where the new one came from.</summary>
    void SendAway(Node occupant)
    {
        bool isSwap = Home.Above<UIDragDropContainerSlot>() != null;
        Globals.PlayMenuSound(isSwap ? eSoundName.X5_sfx_card_shuffle : eSoundName.X5_sfx_card_removed);
        occupant.Get<UIDragDropItemCard>()?.UpdateParent(Home);
        if (Globals.IsFTUEActive)
            MenuLesson.LeaveTeam.Begin();
    }

    /// <summary>On the shelf a card can only be drawn upwards, and a robot has lost what its team gave it.</summary>
    void Settle()
    {
        bool isOnShelf = Node.Above<UIDragDropContainerSlot>() == null;
        restriction = isOnShelf && !Globals.IsFTUEActive ? Lift.Upward : Lift.Any;
        if (isOnShelf)
            Node.Get<RobotCardHandler>()?.ResetAPS();
    }

    sealed class Data
    {
        public bool IsBusy;
    }
}
