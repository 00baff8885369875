using System.Numerics;

namespace Clankdown.Game;

/// <summary>The prices on the buttons of an offer, with the full one if it is reduced.</summary>
sealed class PricePanel(Node buttons)
{
    const float Room = 172, BesideFullPrice = 100;          // the width of a price

    static readonly string[] Paying = ["Left_Btn", "Right_Btn"], Values = ["Coin1_value", "Coin2_value"], FullPrices = ["Coin1_discount", "Coin2_discount"];

    /// <summary>
    /// Shows up to two prices. One that the player cannot afford is written as "has / needs",
    /// because the button then leads to more points, and the price alone would look like the points on offer.
    /// </summary>
    public void Show(PriceStructure[] rows)
    {
        Or.On = rows.Length > 1;
        foreach ((int place, PriceStructure row) in rows.Take(Paying.Length).Index())
        {
            Plate(Paying[place]).On = true;
            string owned = row.Owned != null && row.discountPrice == null ? $"{row.Owned} / " : "";
            buttons.Write(Values[place], owned + (row.discountPrice ?? row.originalPrice));
            Label price = buttons.Find<Label>(Values[place]);
            price.Size = price.Size with { X = row.discountPrice == null ? Room : BesideFullPrice };
            buttons.Write(FullPrices[place], row.discountPrice == null ? "" : row.originalPrice);
        }
    }

    public void Hide()
    {
        Or.On = false;
        foreach (string button in Paying)
            Plate(button).On = false;
    }

    /// <summary>The word between two buttons that pay.</summary>
    public void PlaceOr(Vector3 between) => Or.Position = between;

    /// <summary>Whether the button shows a price.</summary>
    public bool IsOn(string button) => buttons[button].Search("price") is { On: true };

    Node Or => buttons["or"];

    Node Plate(string button) => buttons[$"{button}/price"];
}
