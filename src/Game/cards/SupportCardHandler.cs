/*
 * Draws a support card in two layouts: SetCard fills the large one with price, picture and the
 * robot it helps, SetCardIcon the small one with icon, badge and percentage. Both build the icon's
 * name from Effect and the number from Percent, so the two layouts agree. Only SetCard stores the
 * Id, on which IsOwned and the public ShowPercentage depend, so it has to come before them.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>A support card: which robot it helps, with what, and by how much. The robot's workbench shows it as a small icon.</summary>
public sealed class SupportCardHandler : PricedCard
{
    const float Pale = 0.4f;

    public Sprite cardImg => Node.Find<Sprite>("card");
    public Sprite power_icon => Node.Find<Sprite>("card_icon");
    public Sprite card_type_icon => Node.Find<Sprite>("card_type_icon");
    public Sprite badge => Node.Find<Sprite>("badge");
    public Label percentage_value => Node.Find<Label>("percentage_value");
    public Label apply_to => Node.Find<Label>("apply_to");

    public eSupportCardID Id { get; private set; } = eSupportCardID.None;

    protected override bool IsOwned => Id.IsOwned;

    public void SetCard(StructSupportCard info, CardPrice? price)
    {
        Id = info.m_eSupportCardId;
        ShowPrice(price);
        ShowEffect(info);
    }

    /// <summary>Shows what the card gives where it lies: a slot doubles it.</summary>
    public void ShowPercentage(bool isDoubled)
    {
        // Does nothing while the Id has no card data.
        if (Id.Info is { } info)
            ShowPercentage(info, times: isDoubled ? 2 : 1);
    }

    /// <summary>The small layout.</summary>
    public void SetCardIcon(StructSupportCard info)
    {
        bool isOwned = info.IsOwned;
        // A card that the player lacks stays readable but darker: icon and number get 0.4 of full
        // light, and the badge turns grey.
        Vector4 light = Grey(isOwned ? 1 : Pale);
        card_type_icon.Name = Icon(info);
        card_type_icon.Color = light;
        percentage_value.Color = light;
        badge.Name = isOwned ? "CircleColor_Bg" : "CircleGray_Bg";
        ShowPercentage(info);
    }

    /// <summary>
    /// Alpha stays 1, so a low value darkens without making the part transparent: 0.4 gives (0.4,
    /// 0.4, 0.4, 1).
    /// </summary>
    internal static Vector4 Grey(float light) => new(light, light, light, 1);

    /// <summary>
    /// Multiplies after rounding up, so the doubled number is exactly twice the one shown before:
    /// 12.5 % appears as 13 and doubled as 26, not 25.
    /// </summary>
    void ShowPercentage(StructSupportCard info, int times = 1) => percentage_value.Text = "+" + Texts.Percent(Percent(info) * times);

    void ShowEffect(StructSupportCard info)
    {
        ShowPercentage(info);
        // A card for all robots has a picture named after its effect, which is tinted by the
        // theme. A card for one robot shows that robot in its own colours, hence the white.
        cardImg.Name = info.IsForAll ? "supportcard_" + Effect(info) : $"{info.Robot}";
        cardImg.Color = info.IsForAll ? Theme.Current.Color("steel-300") : Vector4.One;
        power_icon.Name = Icon(info);
        power_icon.Color = Hue(info);
        percentage_value.Color = Hue(info);
        apply_to.Term = info.IsForAll ? "all_text" : info.Robot.NameTerm;
    }

    static string Icon(StructSupportCard info) => $"support_{Effect(info)}_icon";

    /// <summary>Rounded up: 12.5 % are shown as 13.</summary>
    internal static int Percent(StructSupportCard info) => (int)decimal.Ceiling((decimal)info.m_fPercentage * 100);

    /// <summary>
    /// The red and blue are the same as in RobotCardHandler.HealthText and DamageText; change them
    /// together, or the two kinds of card no longer match. Coins have no colour of their own and
    /// take that of plain text.
    /// </summary>
    static Vector4 Hue(StructSupportCard info) => Theme.Current.Color(info.m_eSupportCardType switch
    {
        eSupportCardType.Health => "#FF5645",
        eSupportCardType.Damage => "#2EA6E4",
        eSupportCardType.XP => "amber-hi",
        eSupportCardType.Battery_Regeneration => "green",
        _ => "text",
    });

    /// <summary>The part of a picture's name that stands for the card's effect.</summary>
    internal static string Effect(StructSupportCard info) => info.m_eSupportCardType switch
    {
        eSupportCardType.Health => "armour",
        eSupportCardType.Damage => "power",
        eSupportCardType.XP => "xp",
        eSupportCardType.Battery_Regeneration => "energy",
        eSupportCardType.coins => "coin",
        _ => "",
    };
}
