using System.Numerics;

namespace Clankdown.Game;

/// <summary>A card that can be dragged between a list and slots for one card each. A full slot swaps its card with the new one.</summary>
public sealed class UIDragDropItemCard : DragItem
{
    const float Rest = 0.5f;                               // seconds before the next card can be taken
    const float Tilt = -4;

    float _scale;

    public Action? Dropped { get; set; }

    /// <summary>Whether any card is being dragged, or has just been dropped.</summary>
    public static bool isBusy { get => App.State<Data>().IsBusy; internal set => App.State<Data>().IsBusy = value; }

    public override bool IsLoose => !isBusy;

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
        if (slot is { Active: true, Target: { } target })
        {
            if (target.Children is [var occupant, ..])
                SendAway(occupant);
            MenuSounds.Play(eSoundName.X5_sfx_card_assign);
        }
        else if (surface != null)
            MenuSounds.Play(eSoundName.X5_sfx_card_removed);

        Node.Scale = new(_scale);
        Node.Rotation = Quaternion.Identity;
        base.OnDragDropRelease(slot?.Node ?? surface);     // the surface may be the card that has just been moved away
        Dropped?.Invoke();
        After(Rest, Reset);
    }

    public void Reset() => isBusy = false;

    protected override void OnCreate() => Reset();

    /// <summary>A card that is destroyed while it is dragged must not block the others.</summary>
    protected override void OnDestroy() => Reset();

    /// <summary>Moves the card that was in the slot to where the new one came from.</summary>
    void SendAway(Node occupant)
    {
        bool isSwap = Home.Above<UIDragDropContainerSlot>() != null;
        MenuSounds.Play(isSwap ? eSoundName.X5_sfx_card_shuffle : eSoundName.X5_sfx_card_removed);
        occupant.Get<UIDragDropItemCard>()?.UpdateParent(Home);
        TakePlace(occupant);
        MenuLesson.Did(Lesson.PutRobotIntoTeam);
    }

    sealed class Data
    {
        public bool IsBusy;
    }
}
