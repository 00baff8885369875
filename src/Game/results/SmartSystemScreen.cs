using System.Collections.Frozen;
using static Clankdown.Rules.eSmartSystemConditions;
using static Clankdown.Rules.SmartSystem;
using static Clankdown.Rules.SmartSystem.eSmartSystemSubConditions;

namespace Clankdown.Game;

/// <summary>
/// Offers what <see cref="SmartSystem"/> suggests after several defeats, in a pop-up: it leads to the page that helps, or sells what is missing.
/// The page behind it is empty, and closes with the pop-up.
/// </summary>
public sealed class SmartSystemScreen : BaseScreen
{
    const float SecondsBetweenLooks = 1;

    static readonly FrozenDictionary<(eSmartSystemConditions, eSmartSystemSubConditions), Advice> AllAdvice =
        new Dictionary<(eSmartSystemConditions, eSmartSystemSubConditions), Advice>
        {
            [(GOLD_CONDITION, CARD_AVAILABLE)] = new("ss_gold_available", "edit_team_text", EditTeamScreen.Open),
            [(GOLD_CONDITION, BUY_CARD_ON_SALE)] = new("ss_gold_unavailable_sale"),
            [(GOLD_CONDITION, BUY_GACHA_PACK)] = new("ss_gold_unavailable"),
            [(SILVER_CONDITION, CARD_AVAILABLE)] = new("ss_silver_available", "edit_team_text", EditTeamScreen.Open),
            [(SILVER_CONDITION, BUY_CARD_ON_SALE)] = new("ss_silver_unavailable_sale"),
            [(SILVER_CONDITION, BUY_GACHA_PACK)] = new("ss_silver_unavailable"),
            [(SYNERGY_CONDITION, CARD_AVAILABLE)] = new("ss_synergy_available", "edit_team_text", EditTeamScreen.Open),
            [(SYNERGY_CONDITION, BUY_CARD)] = new("ss_synergy_unavailable"),
            [(SYNERGY_CONDITION, BUY_SYNERGY_PACK)] = new("ss_synergy_unavailable_pack", "synergy_text", _ => ShopScreen.Open(ShopScreen.ShopType.synergyPacks)),
            [(PROMOTE_CONDITION, CARD_AVAILABLE)] = new("ss_upgrade_available", "upgrade_text", UpgradeCardScreen.Open),
            [(PROMOTE_CONDITION, BUY_CARD_ON_SALE)] = new("ss_upgrade_unavailable_sale"),
            [(PROMOTE_CONDITION, BUY_CARD)] = new("ss_upgrade_unavailable"),
            [(SUPPORT_CONDITION, BUY_CARD_ON_SALE)] = new("ss_supportcard_unavailable_sale"),
            [(SUPPORT_CONDITION, BUY_CARD)] = new("ss_supportcard_unavailable"),
            [(SP_UPGRADE_CONDITION, BUY_CARD)] = new("ss_special", "upgrade_text", UpgradeCardScreen.Open),
        }.ToFrozenDictionary();

    readonly Hearing _hearing = new();      // listens even while the page is hidden
    Routine? _watch;

    /// <summary>Null once the player has answered.</summary>
    static ref Help? Offer => ref SmartSystem.Instance.Offer;

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;

    public override bool MayReturn => false;

    public override void GetAllHandler()
    {
        _hearing.Add(Checkout.Bought, (_, _) => End($"{Offer?.Kind}"));
        _hearing.Add(InAppPurchase.Failed, _ => End());
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        _watch = Run(LeaveAfterPopUp());
        if (Offer is { } help)
            ShowPopUp(help);
    }

    public override void HideScreen()
    {
        _watch?.Stop();
        base.HideScreen();
    }

    public override void BackButtonPressed() => DismissScreen();

    /// <summary>Shows nothing if there is no such help, or its robot or item is unknown.</summary>
    public void ShowPopUp(Help offer)
    {
        (eSmartSystemConditions condition, eSmartSystemSubConditions help, eRobotCardName robot, string item) = offer;
        if (!AllAdvice.TryGetValue((condition, help), out Advice? advice))
            return;

        string about = condition == SUPPORT_CONDITION ? EffectOf(item) : Texts.Capitals($"{robot}_name");
        string title = Texts.Of($"{advice.Words}_title");
        string text = Texts.Say($"{advice.Words}_text|[b]{about}[/b]");
        if (advice.Open is not { } open)
        {
            Sell(item, title, text);
            return;
        }
        bool isAboutRobot = help != BUY_SYNERGY_PACK;
        if (isAboutRobot && RobotCatalogue.Instance.Find(robot) == null)
            return;

        Node? card = condition == SP_UPGRADE_CONDITION ? null : CardMaker.RobotCard(RobotFace.Plain(robot), null).Node;
        Lead(title, text, advice.Button, card, () => open(robot));
    }

    /// <summary>Ends the help, and leads back to the page below it.</summary>
    public void DismissScreen()
    {
        Offer = null;
        if (m_MainMenuController.Page == this)
            m_MainMenuController.PopScreen();
    }

    protected override void OnDestroy() => _hearing.End();

    IEnumerable<Wait> LeaveAfterPopUp()
    {
        do
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        while (PopUpController.IsOpen);
        DismissScreen();
    }

    /// <summary>The player has answered, or the purchase has failed.</summary>
    void End(string? outcome = null)
    {
        if (Offer == null)
            return;

        if (outcome != null)
            NoteEnd(outcome);
        DismissScreen();
    }

    /// <summary>The player accepts the help.</summary>
    internal void Navigate(Action open)
    {
        NoteEnd(Offer?.Kind);
        open();
        Offer = null;
    }

    internal void Decline()
    {
        NoteEnd("CLOSE");
        DismissScreen();
    }

    static void NoteEnd(object? outcome) => Statistics.Note("Smart_Pop", Career.Playing, Offer?.Weakness, outcome);

    void Lead(string title, string text, string button, Node? image, Action open)
    {
        PopUpController.Show(new(title, text)
        {
            Buttons = [new(Texts.Capitals(button), IsMain: true, Press: () => Navigate(open))],
            CanClose = true,
            Closed = Decline,
            Picture = image,
        });
    }

    static void Sell(string itemName, string title, string text)
    {
        if (ShopData.Find(itemName) is { } item)
            InAppPurchase.Instance.ShowProductPurchasePopup(item, title: title, message: text);
    }

    /// <summary>The effect of a support card, without the full stop, as the text continues the sentence.</summary>
    static string EffectOf(string card)
    {
        eSupportCardID id = Strings.FindMember<eSupportCardID>(card) ?? eSupportCardID.None;
        StructSupportCard? details = id.Info;
        return details == null ? "" : SupportCardDetails.Effect(details).TrimEnd('.', '。');
    }

    /// <summary>What is said for a kind of help, and the page to which its button leads. Without a page, the help is for sale.</summary>
    /// <param name="Words">The beginning of its text keys.</param>
    sealed record Advice(string Words, string Button = "", Action<eRobotCardName>? Open = null);
}
