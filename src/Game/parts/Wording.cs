namespace Clankdown.Game;

/// <summary>Writes what is either a term, which then follows the player's language, or a text of its own.</summary>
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
