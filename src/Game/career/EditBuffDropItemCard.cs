using System.Numerics;

namespace Clankdown.Game;

/// <summary>A buff's card before a fight (drag and drop). A copy is dragged out of the list, the card itself out of a slot.</summary>
public sealed class EditBuffDropItemCard : DragItem
{
    /// <summary>The card's buff.</summary>
    public eBuffs eDragBuff { get; set; } = eBuffs.NONE;

    BuffSlot? Slot => Home.Above<BuffSlot>();

    public override void OnDragDropStart()
    {
        Node.Scale = Vector3.One;
        ShowFace(true);
        Slot?.ShowSign(eBuffs.NONE);
    }

    public override void OnDragDropRelease(Node? surface)
    {
        Node.Destroy();
        Home.Enclosing<EditBuffScreen>().Move(eDragBuff, Slot, surface?.Above<BuffSlot>());
    }

    /// <summary>Shows the whole card, or nothing of it while it lies in a slot.</summary>
    public void ShowFace(bool isShown) => Node.Search("face")?.On = isShown;
}
