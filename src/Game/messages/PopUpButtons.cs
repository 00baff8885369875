using System.Numerics;

namespace Clankdown.Game;

/// <summary>Lays out the buttons of a pop-up from the list in its message: side by side in the middle, below the text.</summary>
sealed class PopUpButtons(Node buttons)
{
    public const int PerRow = 2;
    const float Step = 344, StepBesidePicture = 240;           // from one button to the next
    const float RowStep = 64;

    const float CenterWidth = 245;                             // usual width of a single button
    const float LabelRoom = 145;                               // the longest text that fits into it

    /// <summary>The heights of a button and its caption, and where the caption is: for buttons without and with a price.</summary>
    static readonly (float Height, float Caption, float At) Plain = (64, 60, 2), Priced = (76, 30, 19);

    static readonly Vector4 Dark = new(0.27f, 0.2f, 0.11f, 1);

    readonly PricePanel _prices = new(buttons);

    PopUpMessage _message = new();

    /// <summary>The nodes of the message's buttons, in the same order. A single one is wide, unless it needs room for a price.</summary>
    string[] Names => _message.Buttons switch
    {
        [] => [],
        [{ Binds: false }] => ["Center_Btn"],
        [_] => ["Left_Btn"],
        [_, _] => ["Left_Btn", "Right_Btn"],
        _ => ["Left_Btn", "Right_Btn", "Free_Btn"],
    };

    public Node this[string name] => buttons[name];

    /// <param name="middle">The middle of the first row.</param>
    public void Show(PopUpMessage message, Vector2 middle)
    {
        Hide();
        _message = message;
        _prices.Show(message.Prices);
        _prices.PlaceOr(new(middle, 0));
        float step = message.Picture == null ? Step : StepBesidePicture;
        float first = middle.X - step * (Math.Min(message.Buttons.Length, PerRow) - 1) / 2;
        foreach ((int place, string name) in Names.Index())
        {
            Node button = buttons[name];
            button.On = true;
            button.Position = new(first + place % PerRow * step, middle.Y - place / PerRow * RowStep, 0);
            Dress(button, message.Buttons[place]);
        }
    }

    public void Hide()
    {
        foreach (Node button in buttons.Children)
            button.On = false;
        _prices.Hide();
    }

    /// <summary>The button of the message that this node shows; null: there is none.</summary>
    public PopUpButton? Find(string name) =>
        Array.IndexOf(Names, name) is var place and >= 0 ? _message.Buttons[place] : default(PopUpButton?);

    /// <summary>The last button that neither costs anything nor agrees to what cannot be undone; null: there is none.</summary>
    public string? Harmless => Names.LastOrDefault(name => Find(name) is { Binds: false });

    void Dress(Node button, PopUpButton dress)
    {
        button.Own<Sprite>().Name = dress.IsMain ? "buy_btn" : "normal_btn";
        button.Own<Button>().Binds = dress.Binds;
        button.Own<Button>().IsNext = (dress.IsMain || _message.Buttons.Length == 1) && !_message.IsUnasked;
        Label caption = button.All<Label>(off: true).First();
        caption.Text = dress.Text;
        bool isSmall = button.Name == "Free_Btn";
        caption.Color = dress.IsMain && !isSmall ? Dark : Vector4.One;
        if (!isSmall)
            MakeRoom(button, caption, _prices.IsOn(button.Name) ? Priced : Plain);
        if (button.Name == "Center_Btn")
            Widen(button, caption);
    }

    static void MakeRoom(Node button, Label caption, (float Height, float Caption, float At) room)
    {
        button.Own<Sprite>().Size = button.Own<Sprite>().Size with { Y = room.Height };
        button.Own<HitBox>().Size = button.Own<HitBox>().Size with { Y = room.Height };
        caption.Size = caption.Size with { Y = room.Caption };
        caption.Node.Position = new(0, room.At, 0);
    }

    /// <summary>A long text gets a wider button.</summary>
    static void Widen(Node button, Label caption)
    {
        float width = MathF.Floor(CenterWidth + MathF.Max(0, caption.Width - LabelRoom));
        button.Own<Sprite>().Size = button.Own<Sprite>().Size with { X = width };
        button.Own<HitBox>().Size = button.Own<HitBox>().Size with { X = width };
        caption.Size = caption.Size with { X = width - (CenterWidth - LabelRoom) / 2 };
    }
}
