using System.Collections.Frozen;
using static Clankdown.Rules.SmartSystem;
using static Clankdown.Rules.SmartSystem.eSmartSystemConditions;
using static Clankdown.Rules.SmartSystem.eSmartSystemSubConditions;

namespace Clankdown.Game;

/// <summary>
/// Offers what <see cref="SmartSystem"/> suggests after several defeats, in a pop-up over the page before the next fight: it leads to the page that helps,
/// or sells what is missing.
/// </summary>
public sealed class SmartSystemPopUp : Component
{
    static readonly FrozenDictionary<(eSmartSystemConditions, eSmartSystemSubConditions), Advice> AllAdvice =
        new Dictionary<(eSmartSystemConditions, eSmartSystemSubConditions), Advice>
        {
            [(GOLD_CONDITION, CARD_AVAILABLE)] = new("ss_gold_available", "edit_team_text", EditTeamScreen.Open),
            [(GOLD_CONDITION, BUY_CARD_ON_SALE)] = new("ss_gold_unavailable_sale"),
            [(GOLD_CONDITION, BUY_GACHA_PACK)] = new("ss_gold_unavailable"),
            [(SILVER_CONDITION, CARD_AVAILABLE)] = new("ss_silver_available", "edit_team_text", EditTeamScreen.Open),
            [(SILVER_CONDITION, BUY_CARD_ON_SALE)] = new("ss_silver_unavailable_sale"),
            [(SILVER_CONDITION, BUY_GACHA_PACK)] = new("ss_silver_unavailable"),
            [(SYNERGY_CONDITION, BUY_SYNERGY_PACK)] = new("ss_synergy_unavailable_pack", "synergy_text", _ => ShopScreen.Open(ShopScreen.ShopType.synergyPacks)),
            [(PROMOTE_CONDITION, CARD_AVAILABLE)] = new("ss_upgrade_available", "upgrade_text", UpgradeCardScreen.Open),
            [(PROMOTE_CONDITION, BUY_CARD_ON_SALE)] = new("ss_upgrade_unavailable_sale"),
            [(PROMOTE_CONDITION, BUY_CARD)] = new("ss_upgrade_unavailable"),
            [(SUPPORT_CONDITION, BUY_CARD_ON_SALE)] = new("ss_supportcard_unavailable_sale"),
            [(SUPPORT_CONDITION, BUY_CARD)] = new("ss_supportcard_unavailable"),
            [(SP_UPGRADE_CONDITION, BUY_CARD)] = new("ss_special", "upgrade_text", UpgradeCardScreen.Open),
        }.ToFrozenDictionary();

    Help? _forSale;

    public void Show(Help help)
    {
        Advice advice = AllAdvice[(help.Weakness, help.Kind)];
        string about = help.Weakness == SUPPORT_CONDITION ? EffectOf(help.Item) : Texts.Capitals(help.Robot.NameTerm);
        string title = Texts.Of($"{advice.Words}_title");
        string text = Texts.Say($"{advice.Words}_text|[b]{about}[/b]");
        if (advice.Open is { } open)
        {
            PopUpController.Show(new(title, text)
            {
                Buttons = [new(Texts.Capitals(advice.Button), IsMain: true, Press: () => Accept(help, open))],
                CanClose = true,
                Closed = () => NoteEnd(help, "CLOSE"),
                Picture = help.Kind == CARD_AVAILABLE ? CardMaker.RobotCard(RobotFace.Plain(help.Robot), null).Node : null,
            });
        }
        else if (ShopData.Find(help.Item) is { } item)
        {
            _forSale = help;
            InAppPurchase.ShowProductPurchasePopup(item, title: title, message: text);
        }
    }

    protected override void OnEnable() => Hear(Checkout.Bought, NoteBought);

    static void Accept(Help help, Action<eRobotCardName> open)
    {
        NoteEnd(help, help.Kind);
        open(help.Robot);
    }

    void NoteBought(ShopData.ShopItemData item, ePurchaseType way)
    {
        if (_forSale?.Item == item.m_ItemName)
            NoteEnd(_forSale, _forSale.Kind);
        _forSale = null;
    }

    static void NoteEnd(Help help, object outcome) => Statistics.Note("Smart_Pop", Career.Playing, help.Weakness, outcome);

    /// <summary>The effect of a support card, without the full stop, as the text continues the sentence.</summary>
    static string EffectOf(string card) => SupportCardDetails.Effect(Enum.Parse<eSupportCardID>(card).Info!).TrimEnd('.', '。');

    /// <summary>What is said for a kind of help, and the page to which its button leads. Without a page, the help is for sale.</summary>
    /// <param name="Words">The beginning of its text keys.</param>
    sealed record Advice(string Words, string Button = "", Action<eRobotCardName>? Open = null);
}
