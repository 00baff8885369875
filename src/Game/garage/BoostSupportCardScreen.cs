/*
 * Lets the player drag support cards between a list and the slots of a CardShelf, and saves what
 * lies in the slots as the boosted cards. ShowScreen opens the slots that the player's progress
 * allows, then fills list and slots from the saved game. After that control comes from the shelf:
 * a dropped card calls Overclock, which saves the slots and refreshes the percentages.
 */
namespace Clankdown.Game;

/// <summary>
/// Overclocking: a support card in one of the three slots counts double in the next fights.
/// </summary>
public sealed class BoostSupportCardScreen : BaseScreen
{
    const float PositionDelay = 0.3f;

    /// <summary>The tier that unlocks each slot.</summary>
    static readonly eTiers[] SlotWorks = [eTiers.Tier1, eTiers.Tier3, eTiers.Tier4];

    CardShelf _shelf = null!;
    LoginPanel _login = null!;

    public override MenuParts Around => MenuParts.Usual | MenuParts.Quests;

    protected override void OnCreate()
    {
        _shelf = new CardShelf(Node, Overclock);
        _login = LoginPanel.For(this, "FBLogin");
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        AchievementReports.TellSeen(Total.OverclockingSeen);
        CheckUnlockSlot();
        // Has to come before PopulateList, which reads the saved boosts to fill the slots.
        Saved.Game.KeepUsefulBoosts();
        PopulateList();
        After(PositionDelay, () => _shelf.ScrollTo());
        _login.Show();
    }

    public List<eSupportCardID> GetBoostedSupportCardList() => [.. _shelf.Chosen<SupportCardHandler>().Select(card => card.Id)];

    /// <summary>A card was moved.</summary>
    void Overclock()
    {
        // Passes the whole content of the slots, from the left, so a card dragged back to the list
        // drops out of the boosts.
        Saved.Game.Overclock(GetBoostedSupportCardList());
        ShowPercentages();
    }

    void CheckUnlockSlot()
    {
        for (int i = 0; i < _shelf.Slots.Length; i++)
        {
            bool isOpen = Career.Reached.Works >= (int)SlotWorks[i];
            Node slot = _shelf.Slots[i].Node.Parent!;
            slot.Own<UIDragDropContainerSlot>().Enabled = slot.Own<HitBox>().Enabled = isOpen;
            slot["unlock_text"].On = isOpen;
            slot["lock"].On = !isOpen;
            slot.Find<Label>("lock_txt2").Term = $"{SlotWorks[i]}_text".ToLowerInvariant();
        }
    }

    /// <summary>The cards that help this team: those made for its robots, then those for all.</summary>
    void PopulateList()
    {
        _shelf.Clear();
        List<eSupportCardID> boosted = Saved.Game.Boosts;
        IEnumerable<StructSupportCard> own = Saved.Game.Team.SelectMany(robot => robot.SupportCards);
        IEnumerable<StructSupportCard> common = SupportCardInfo.Instance.SupportCardList.Values.Where(card => card.IsForAll);
        IEnumerable<eSupportCardID> useful = own.Concat(common).Where(card => card.IsOwned).Select(card => card.m_eSupportCardId);
        // Except also removes duplicates, so a card that serves two robots of the team is listed
        // once.
        foreach (eSupportCardID card in useful.Except(boosted))
            AddCard(card, _shelf.List.Node);
        _shelf.AddWayToShop(Texts.Of("get_more_power_card"), () => ShopScreen.Open(ShopScreen.ShopType.shopSupportCard));
        _shelf.List.Reposition();

        // Boosts beyond the last slot share it: with three slots, a fourth boost (i = 3) goes to
        // index 2.
        for (int i = 0; i < boosted.Count; i++)
            AddCard(boosted[i], _shelf.Slots[Math.Min(i, _shelf.Slots.Length - 1)].Node);
        ShowPercentages();
    }

    void ShowPercentages()
    {
        // Doubling is read from where the card hangs, so this has to run after cards are placed or
        // moved.
        foreach (SupportCardHandler card in Node.All<SupportCardHandler>())
            card.ShowPercentage(isDoubled: card.Node.Above<UIDragDropContainerSlot>() != null);
    }

    void AddCard(eSupportCardID card, Node place) => _shelf.MakeDraggable(CardMaker.SupportCard(card, place)!.Node);

    [Press("lock_img")] void lockBoostSupportCardButtonPressed() => MenuSounds.Play(eSoundName.X5_sfx_tap_negative);
}
