namespace Clankdown.Game;

/// <summary>Shows either a text key, which then follows the player's language, or a literal text.</summary>
static class Wording
{
    extension(Label label)
    {
        public void Say(string words)
        {
            if (Texts.Has(words))
                label.Term = words;
            else
                label.Text = words;
        }
    }
}
