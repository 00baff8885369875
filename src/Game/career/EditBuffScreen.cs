using System.Numerics;

namespace Clankdown.Game;

/// <summary>The choice of buffs before a fight: one for each robot of the team, dragged up from the list. From here, the fight begins.</summary>
public sealed class EditBuffScreen : BaseScreen<ChosenFight>
{
    static readonly Vector4 Waiting = new(0.78f, 0.78f, 0.78f, 1);

    readonly List<BuffCardHandler> _list = [];

    BuffSlot[] _slots = [];

    Grid Row => field ??= Node.Find<Grid>("Bottom/ScrollBg/ScrollViewContainer/ScrollView/ScrollGrid");
    Node Info => field ??= Node["BuffInfoPanel"];

    /// <summary>Whether the player has a buff, and has never been here.</summary>
    public static bool IsNews => !Explained.Buffs && BuffSystem.Cards.Any(buff => buff.Copies > 0);

    /// <summary>The fight that follows.</summary>
    public ChosenFight Fight { get; private set; } = null!;

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Coins;

    public override void GetAllHandler()
    {
        ShowInfo(false);
        foreach (Node slot in Slots())
            Content.Make("screens/parts/buff_icon_vfx", slot.Search("buff_holder/vfx_holder"));
        _slots = [.. Slots().Select(slot => slot.Add<BuffSlot>())];
    }

    /// <param name="fight">It follows when all buffs are chosen.</param>
    public static void Open(ChosenFight fight) => MainMenuContoller.Open<EditBuffScreen, ChosenFight>(fight);

    protected override ChosenFight Usual => Career.FightAt(Career.Playing);

    public override void ShowScreen(ChosenFight fight)
    {
        base.ShowScreen(fight);
        Fight = fight;
        if (!m_MainMenuController.IsBack)        // back from another page, the slots are as the player left them
        {
            ShowTeam();
            PopulateBuffList();
        }
        ShowInfo(!Explained.Buffs);
        Explained.Buffs = true;
    }

    public override void HideScreen()
    {
        foreach (BuffSlot slot in _slots)
            slot.EndBuying(isBought: false);
        ShowInfo(false);
        base.HideScreen();
    }

    protected override Action? Dismiss => Info.On ? CloseInfo : null;

    protected override void OnEnable()
    {
        Hear(EditBuffDropItemCard.CountChanged, ShowCount);
        Hear(Checkout.Bought, EndPurchase);
        Hear(InAppPurchase.Failed, GiveUpPurchase);
    }

    [Press("next_button")]
    void NextButtonClick()
    {
        Fight.TakeBuffs(_slots.Select(slot => slot.Buff));
        Node.Enclosing<WayToFight>().Begin(Fight);
    }

    [Press("info_bg")]
    void CloseInfo() => ShowInfo(false);

    /// <summary>The explanation replaces the title, so that buffs and slots stay visible.</summary>
    void ShowInfo(bool isShown)
    {
        Info.On = isShown;
        Node["TopLeft"].On = !isShown;
    }

    IEnumerable<Node> Slots() => Enumerable.Range(1, PlayerGameData.TeamSize).Select(slot => Node[$"Center/SlotTree/slotBg_{slot}"]);

    void ShowTeam()
    {
        foreach (BuffSlot slot in _slots)
            slot.Empty();
        foreach ((int place, PlayerRobotCardInfo robot) in Fight.Players.OfType<PlayerRobotCardInfo>().Index())
        {
            Node holder = Node[$"Center/card_holder_{place + 1}"];
            holder.Clear();
            RobotCardHandler card = CardMaker.RobotCard(RobotFace.Own(robot), holder);
            card.Untouchable();
            card.ShowStrength(Fight.StrengthOf(robot));
            card.cardImg.Color = Waiting;
        }
    }

    /// <summary>All buffs that can be dragged, and how many of each are left.</summary>
    void PopulateBuffList()
    {
        EditBuffDropItemCard.ResetLeft();
        _list.Clear();
        Row.Node.Clear();
        foreach (eBuffs buff in BuffSystem.Cards)
            if (CardMaker.BuffCard(buff, Row.Node, hasPrice: true, hasCount: true) is { } card)
            {
                EditBuffDropItemCard drag = card.Node.Add<EditBuffDropItemCard>();
                drag.Copies = true;
                card.Node.Get<Button>()?.Pressed = _ => Place(drag);
                _list.Add(card);
            }
        Row.Reposition(toStart: true);
    }

    /// <summary>Pressing a buff gives it to the first robot that has none.</summary>
    void Place(EditBuffDropItemCard buff)
    {
        if (_slots.FirstOrDefault(slot => slot.IsEmpty) is { } free)
            buff.PutInto(free);
        else
            MenuSounds.Play(eSoundName.X5_sfx_tap_negative);
    }

    void ShowCount(eBuffs buff) => _list.Find(card => card.m_eBuffType == buff)?.ShowCount(EditBuffDropItemCard.Left[buff]);

    void EndPurchase(ShopData.ShopItemData item, ePurchaseType way) => Settle(item, isBought: true);

    void GiveUpPurchase(string product) => Settle(ShopData.Instance.GetItemData(product), isBought: false);

    void Settle(ShopData.ShopItemData? item, bool isBought)
    {
        if (item?.m_ProductCategory != eProductCategory.BUFF)
            return;

        foreach (BuffSlot slot in _slots)
            slot.EndBuying(isBought);
    }
}
