using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Fills a scrolling page from one text, such as help. The text has paragraphs and pictures, separated by "~":
/// "textinfo`first line;second line" or "imagesinfo`name of a picture". "@key@" quotes another text,
/// and "{0}" is the game's version.
/// </summary>
static class InfoPages
{
    const string Paragraph = "screens/parts/help_text";
    const float Gap = 12;                                      // below each paragraph
    const float Side = 4;                                      // margin, so that the page's edge does not cut off letters

    static readonly string[] KeyPages = ["help_text1", "keys_text1"];

    public static void Fill(Node page, string term) => FillWith(page, Whole(term));

    /// <summary>Shows the terms that each new player has agreed to.</summary>
    public static void FillWithTerms(Node page)
    {
        (string Title, string Text)[] terms =
        [
            ("eula_btn_text", "eula_desc_text1"),
            ("privacy_btn_text", "privacy_desc_text1"),
            ("terms_btn_text", "terms_desc_text1"),
        ];
        IEnumerable<string> paragraphs = terms.Select(term => $"textinfo`[ffcc00]{Texts.Of(term.Title)}[-]\n{Texts.Of(term.Text)}\n");
        FillWith(page, string.Join('~', paragraphs));
    }

    static void FillWith(Node page, string text)
    {
        page.Clear();
        Vector2 room = page.Get<Panel>()?.Window?.Size ?? Vector2.Zero;
        float y = room.Y / 2;
        foreach (string piece in text.Split('~'))
            if (Make(page, piece.Trim().Split('`')) is { } item && item.Get<Widget>() is { } widget)
            {
                float width = room.X - Side * 2;
                if (widget is Label label)
                    label.Size = new Vector2(width, label.HeightIn(width) + Gap);
                item.Position = new Vector3(0, y - widget.Size.Y / 2, 0);
                y -= widget.Size.Y;
                item.Name = y.ToString();
            }
        page.Get<ScrollView>()?.ResetPosition();
    }

    /// <summary>Lists the key bindings. They are read from the texts of these pages, whose first pieces have lines of the form "what happens: keys".</summary>
    public static void FillKeys(Grid list)
    {
        list.Node.Clear();
        foreach (string line in KeyPages.SelectMany(FirstLines))
        {
            Node row = Content.MakePart("screens/parts/key_row", list.Node);
            string[] parts = line.Split(':', '：');
            row.Find<Label>("what").Text = parts[0].Trim();
            row.Find<Label>("key").Text = parts.Length > 1 ? parts[1].Trim(' ', '.', '。') : "";
        }
        list.Reposition();
    }

    static string[] FirstLines(string term) => Whole(term).Split('~')[0].Split('`')[^1].Trim().Split(';');

    static Node? Make(Node page, string[] piece)
    {
        if (piece is ["textinfo", var text, ..] && Content.Make(Paragraph, page) is { } paragraph)
        {
            paragraph.Own<Label>().Text = text.Trim().Replace(';', '\n').Replace("{0}", Installation.Version);
            return paragraph;
        }
        if (piece is not ["imagesinfo", var name, ..])
            return null;

        Node shown = new("", page);
        Sprite picture = shown.Add<Sprite>();
        picture.Name = name.Trim();
        picture.TakeOwnSize();
        return shown;
    }

    /// <summary>The text with others that it quotes in place of "@key@". A doubled brace means a single one.</summary>
    static string Whole(string term)
    {
        string text = Texts.Say("=" + Texts.Of(term));
        return text.Replace("{{", "{", StringComparison.Ordinal).Replace("}}", "}", StringComparison.Ordinal);
    }
}
