using System.Numerics;

namespace Clankdown.Game;

/// <summary>The choice of buffs before a fight: one for each robot of the team, dragged up from the list. From here, the fight begins.</summary>
public sealed class EditBuffScreen : BaseScreen<ChosenFight>
{
    static readonly Vector4 Waiting = new(0.78f, 0.78f, 0.78f, 1);

    readonly List<BuffCardHandler> _list = [];

    BuffSlot[] _slots = [];
    (int Place, eBuffs Buff)? _offer;           // a buff that the player may buy for this place

    Grid Row => Node.Find<Grid>("ScrollGrid");
    Node Info => Node["BuffInfoPanel"];

    /// <summary>Whether the player has a buff, and has never been here.</summary>
    public static bool IsNews => !Explained.Buffs && BuffSystem.Cards.Any(buff => buff.Copies > 0);

    /// <summary>The fight that follows.</summary>
    public ChosenFight Fight { get; private set; } = null!;

    public BuffChoice Choice { get; private set; } = new();

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Coins;

    protected override void OnCreate()
    {
        ShowInfo(false);
        _slots = [.. Enumerable.Range(0, PlayerGameData.TeamSize).Select(place => Node[$"slotBg_{place + 1}"].Add(new BuffSlot { Place = place }))];
        foreach (BuffSlot slot in _slots)
            Content.Make("screens/parts/buff_icon_vfx", slot.Node["buff_holder/vfx_holder"]);
    }

    /// <param name="fight">It follows when all buffs are chosen.</param>
    public static void Open(ChosenFight fight) => MainMenuContoller.Open<EditBuffScreen, ChosenFight>(fight);

    protected override ChosenFight Usual => Career.FightAt(Career.Playing);

    public override void ShowScreen(ChosenFight fight)
    {
        base.ShowScreen(fight);
        Fight = fight;
        if (!m_MainMenuController.IsBack)        // back from another page, the slots are as the player left them
            ShowTeam();
        PopulateBuffList();
        ShowInfo(!Explained.Buffs);
        Explained.Buffs = true;
    }

    public override void HideScreen()
    {
        EndOffer(_offer?.Buff, isBought: false);
        ShowInfo(false);
        base.HideScreen();
    }

    protected override Action? Dismiss => Info.On ? CloseInfo : null;

    protected override void OnEnable()
    {
        Hear(BuffChoice.CountChanged, ShowCount);
        Hear(Checkout.Bought, (item, _) => EndOffer(item.Buff, isBought: true));
        Hear(InAppPurchase.Failed, item => EndOffer(item.Buff, isBought: false));
    }

    [Press("next_button")]
    void NextButtonClick()
    {
        Fight.Buffs = Choice.Chosen;
        Node.Enclosing<WayToFight>().Begin(Fight);
    }

    [Press("info_bg")] void CloseInfo() => ShowInfo(false);

    /// <summary>The explanation replaces the title, so that buffs and slots stay visible.</summary>
    void ShowInfo(bool isShown)
    {
        Info.On = isShown;
        Node["TopLeft"].On = !isShown;
    }

    void ShowTeam()
    {
        Choice = new();
        foreach (BuffSlot slot in _slots)
            slot.Show(eBuffs.NONE);
        foreach ((int place, PlayerRobotCardInfo robot) in Fight.Players.OfType<PlayerRobotCardInfo>().Index())
        {
            Node holder = Node[$"card_holder_{place + 1}"];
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
        _list.Clear();
        Row.Node.Clear();
        foreach (eBuffs buff in BuffSystem.Cards)
            if (CardMaker.BuffCard(buff, Row.Node, CardPrice.ToBuy(buff), hasCount: true) is { } card)
            {
                card.ShowCount(Choice.Left(buff));
                card.Node.Add(new EditBuffDropItemCard { eDragBuff = buff, Copies = true });
                card.Node.Get<Button>()?.Pressed = _ => GiveToFirst(buff);
                _list.Add(card);
            }
        Row.Reposition(toStart: true);
    }

    void ShowCount(eBuffs buff) => _list.Find(card => card.m_eBuffType == buff)?.ShowCount(Choice.Left(buff));

    /// <summary>Pressing a buff gives it to the first robot that has none.</summary>
    void GiveToFirst(eBuffs buff)
    {
        if (_slots.FirstOrDefault(slot => Choice.Chosen[slot.Place] == eBuffs.NONE) is { } free)
            Give(buff, free.Place);
        else
            MenuSounds.Play(eSoundName.X5_sfx_tap_negative);
    }

    /// <summary>A buff was dragged out of a slot, or out of the list, and dropped over another slot, or elsewhere.</summary>
    public void Move(eBuffs buff, BuffSlot? from, BuffSlot? to)
    {
        if (from != null && to != null)
            Swap(from.Place, to.Place);
        else if (from != null)
            TakeBack(from.Place);
        else if (to != null)
            Give(buff, to.Place);
    }

    /// <summary>Gives a robot this buff in place of its own. If none is left, the player may buy one.</summary>
    void Give(eBuffs buff, int place)
    {
        if (Choice.Chosen[place] == buff)
            return;

        PlaySound(isFree: Choice.Chosen[place] == eBuffs.NONE);
        bool isLeft = Choice.Left(buff) > 0;
        Choose(place, isLeft ? buff : eBuffs.NONE);
        if (!isLeft)
            Offer(buff, place);
    }

    /// <summary>Puts a robot's buff back into the list.</summary>
    public void TakeBack(int place)
    {
        Choose(place, eBuffs.NONE);
        MenuSounds.Play(eSoundName.X5_sfx_card_removed);
    }

    void Swap(int from, int to)
    {
        PlaySound(isFree: to == from || Choice.Chosen[to] == eBuffs.NONE);
        Choice.Swap(from, to);
        _slots[from].Show(Choice.Chosen[from]);
        _slots[to].Show(Choice.Chosen[to]);
    }

    void Choose(int place, eBuffs buff)
    {
        Choice.Choose(place, buff);
        _slots[place].Show(buff);
    }

    /// <summary>A buff comes to a place that is free, or has another one.</summary>
    static void PlaySound(bool isFree) => MenuSounds.Play(isFree ? eSoundName.X5_sfx_card_assign : eSoundName.X5_sfx_card_shuffle);

    /// <summary>Offers a buff for a robot, which has it as soon as it is paid.</summary>
    void Offer(eBuffs buff, int place)
    {
        if (!BuffSystem.IsForSale(buff))
        {
            PopUpController.TellWithGuide("thug_ways_buy_popup_heading", Texts.Of("thug_ways_buy_popup_description"));
        }
        else if (ShopData.Find(buff) is { } item)
        {
            _offer = (place, buff);
            _slots[place].Show(buff);
            InAppPurchase.ShowProductPurchasePopup(item);
        }
        else
        {
            Log.Error($"The catalogue has no buff {buff}");
        }
    }

    void EndOffer(eBuffs? buff, bool isBought)
    {
        if (_offer is not { } offer || offer.Buff != buff)
            return;

        _offer = null;
        Choose(offer.Place, isBought ? offer.Buff : eBuffs.NONE);
    }
}
