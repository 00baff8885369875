using System.Numerics;

namespace Clankdown.Game;

/// <summary>What the buttons of an offer take: each tells its own price, and the full one if it is reduced.</summary>
sealed class PricePanel(Node buttons)
{
    static readonly string[] Paying = ["Left_Btn", "Right_Btn"], Values = ["Coin1_value", "Coin2_value"], FullPrices = ["Coin1_discount", "Coin2_discount"];

    public void Show(PriceStructure[] rows)
    {
        Or.On = rows.Length > 1;
        foreach ((int place, PriceStructure price) in rows.Take(Paying.Length).Index())
        {
            Plate(Paying[place]).On = true;
            Write(Values[place], price.discountPrice ?? price.originalPrice);
            Write(FullPrices[place], price.discountPrice == null ? "" : price.originalPrice);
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

    /// <summary>Whether the button tells a price.</summary>
    public bool IsOn(string button) => buttons.Find(button)!.Find("price") is { On: true };

    Node Or => buttons.Find("or")!;

    Node Plate(string button) => buttons.Find($"{button}/price")!;

    void Write(string name, string text)
    {
        Label label = buttons.Search<Label>(name);
        (label.Node.On, label.Text) = (text != "", text);
    }
}
