using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// A buff's card before a fight (drag and drop). Dragging it out of the list puts a copy into a robot's slot and takes it from those left.
/// Dragging it out of a slot moves it, swaps it with another, or returns it. Nothing is saved here.
/// </summary>
public sealed class EditBuffDropItemCard : DragItem
{
    const string Face = "face";
    const float ScaleInSlot = 0.8f;

    /// <summary>The card's buff.</summary>
    public eBuffs eDragBuff => Strings.FindMember<eBuffs>(Node.Name) ?? eBuffs.NONE;

    /// <summary>Raised when a buff was taken from those left, or returned.</summary>
    public static readonly Signal<eBuffs> CountChanged = new();

    /// <summary>How many of each buff are left for the slots. The saved counts only change when the fight begins.</summary>
    public static Dictionary<eBuffs, int> Left => App.State<Counts>().Left;

    /// <summary>Counts all buffs of the player again, for slots that are empty.</summary>
    public static void ResetLeft()
    {
        foreach (eBuffs buff in BuffSystem.Cards)
            Left[buff] = buff.Copies;
    }

    public override void OnDragDropStart()
    {
        Node.Scale = Vector3.One;
        if (IsCopy)
            return;

        ShowFace(true);
        SlotOf(Home)?.Show(eBuffs.NONE);
    }

    public override void OnDragDropRelease(Node? surface)
    {
        BuffSlot? target = SlotOf(surface);
        if (target != null && IsCopy)
            PutInto(target);
        else if (target != null)
            MoveInto(target);
        else if (!IsCopy)
        {
            RestoreBuff(Node, eDragBuff);
            MenuSounds.Play(eSoundName.X5_sfx_card_removed);
        }

        if (IsCopy)
            Node.Destroy();
    }

    /// <summary>Takes a buff for a slot; if none is left, the player may buy one.</summary>
    public static void ConsumeBuff(eBuffs ebuff, Node attachedBuff)
    {
        if (Left[ebuff] > 0)
        {
            Left[ebuff]--;
            CountChanged.Send(ebuff);
            return;
        }

        BuffSlot slot = SlotOf(attachedBuff)!;
        if (!BuffSystem.IsForSale(ebuff))
        {
            slot.Empty();
            PopUpController.TellWithGuide("thug_ways_buy_popup_heading", Texts.Of("thug_ways_buy_popup_description"));
        }
        else if (ShopData.Find(ebuff) is { } item)
        {
            slot.StartBuying();
            InAppPurchase.ShowProductPurchasePopup(item);
        }
        else
        {
            Log.Error($"The catalogue has no buff {ebuff}");
            slot.Empty();
        }
    }

    /// <summary>Returns a slot's buff.</summary>
    public static void RestoreBuff(Node buffTrans, eBuffs ebuff)
    {
        buffTrans.Destroy();
        Left[ebuff]++;
        CountChanged.Send(ebuff);
    }

    /// <summary>Moves the card into another slot's grid.</summary>
    public override void UpdateParent(Node newParent)
    {
        Node.MoveTo(newParent);
        Node.Position = default;
        Node.Scale = new(ScaleInSlot, ScaleInSlot, 1);
        ShowFace(false);
    }

    /// <summary>Puts a copy into this slot.</summary>
    public void PutInto(BuffSlot slot)
    {
        eBuffs before = slot.Buff;
        Node? replaced = slot.Grid.Children.FirstOrDefault();
        if (before == eDragBuff || CardMaker.BuffCard(eDragBuff, slot.Grid) is not { } card)
            return;

        card.Node.Get<Button>()?.Pressed = node => GiveBack(SlotOf(node)!);
        card.Node.Add<EditBuffDropItemCard>().UpdateParent(slot.Grid);
        slot.Show(eDragBuff);
        if (replaced != null)
            RestoreBuff(replaced, before);
        ConsumeBuff(eDragBuff, card.Node);
        MenuSounds.Play(replaced == null ? eSoundName.X5_sfx_card_assign : eSoundName.X5_sfx_card_shuffle);
    }

    static void GiveBack(BuffSlot slot)
    {
        eBuffs buff = slot.Buff;
        Node card = slot.Grid.Children[0];
        slot.Show(eBuffs.NONE);
        RestoreBuff(card, buff);
        MenuSounds.Play(eSoundName.X5_sfx_card_removed);
    }

    void MoveInto(BuffSlot slot)
    {
        Node? other = slot.Grid.Children.FirstOrDefault();
        if (other?.Get<EditBuffDropItemCard>() is { } card)
        {
            SlotOf(Home)!.Show(slot.Buff);
            card.UpdateParent(Home);
        }
        UpdateParent(slot.Grid);
        slot.Show(eDragBuff);
        MenuSounds.Play(other == null ? eSoundName.X5_sfx_card_assign : eSoundName.X5_sfx_card_shuffle);
    }

    /// <summary>Shows the whole card, or only its icon while it is in a slot.</summary>
    void ShowFace(bool isShown) => Node.Search(Face)?.On = isShown;

    static BuffSlot? SlotOf(Node? node) => node?.Above<BuffSlot>();

    sealed class Counts
    {
        public readonly Dictionary<eBuffs, int> Left = [];
    }
}
