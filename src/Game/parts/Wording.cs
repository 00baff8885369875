namespace Clankdown.Game;

/// <summary>Short ways to write into labels.</summary>
static class Wording
{
    /// <summary>"Time: 1:20".</summary>
    /// <param name="label">The key of its text.</param>
    public static string Labelled(string label, string value) => Texts.Say($"ui_labelled|{Texts.Of(label)}|{value}");

    extension(Node body)
    {
        /// <summary>Writes into the label of this name. Without a text, the label is hidden.</summary>
        public void Write(string name, string? text)
        {
            Node label = body[name];
            label.On = !string.IsNullOrEmpty(text);
            label.Own<Label>().Text = text ?? "";
        }
    }

    extension(Label label)
    {
        /// <summary>Shows either a text key, which then follows the player's language, or a literal text.</summary>
        public void Say(string words)
        {
            if (Texts.Has(words))
                label.Term = words;
            else
                label.Text = words;
        }

        /// <summary>For the number on a badge: how many things wait for the player. If none do, the badge is hidden.</summary>
        public void ShowCount(int waiting)
        {
            label.Text = $"{waiting}";
            label.Node.Parent!.On = waiting > 0;
        }

        /// <summary>For the words on a badge: "20 % off". Without a discount, the badge is hidden.</summary>
        public void ShowDiscount(int percent)
        {
            label.Text = Texts.Say($"sale_badge_text|{percent}");
            label.Node.Parent!.On = percent > 0;
        }
    }
}
