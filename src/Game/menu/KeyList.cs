namespace Clankdown.Game;

/// <summary>The list of key bindings. It is read from the texts of the help pages, whose lines have the form "what happens: keys".</summary>
static class KeyList
{
    const string Line = "screens/parts/key_row";

    static readonly string[] Terms = ["help_text1", "keys_text1"];

    public static void Fill(Grid list)
    {
        list.Node.Clear();
        foreach (string line in Terms.SelectMany(InfoPages.FirstLines))
        {
            Node row = Content.MakePart(Line, list.Node);
            string[] parts = line.Split(':', '：');
            row.Find<Label>("what").Text = parts[0].Trim();
            row.Find<Label>("key").Text = parts.Length > 1 ? parts[1].Trim(' ', '.', '。') : "";
        }
        list.Reposition();
    }
}
