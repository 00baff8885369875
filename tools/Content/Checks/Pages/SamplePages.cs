/*
 * Reads the list of pages once into steps per page, then builds any page on demand by carrying out
 * its steps in order. Open sets a fixed wallet, clears the scene of the current App and turns on
 * sample values while it builds, so an App must exist before the call. Do carries out one step:
 * the header makes the layouts, and later steps find a node in them and change it. Unknown pages,
 * nodes and verbs end in a FormatException, which the checks report as a mistake.
 */
using System.Globalization;

namespace Clankdown.Tools;

/// <summary>
/// Every page of the game with sample values, for designers and checks. content/screens/pages.txt lists the layouts of each page and
/// the changes that are made to them.
/// </summary>
sealed class SamplePages
{
    const string File = "screens/pages.txt";

    readonly Dictionary<string, List<TextLine>> _pages = [];

    public SamplePages()
    {
        List<TextLine>? current = null;
        foreach (TextLine line in TextLine.Read(ContentFolder.Shipped, File, remark: "//"))
        {
            // The header line is also added to its own list below, so it becomes the first step
            // and makes the layouts before other steps look for nodes. A second header with the
            // same name replaces the earlier list.
            if (line[0] == "page")
                _pages[line[1]] = current = [];
            if (current == null)
                throw new ContentError(line.Where, "belongs to a page");
            current.Add(line);
        }
    }

    public IReadOnlyCollection<string> Names => _pages.Keys;

    /// <summary>Builds the page alone in the scene, over what is always there. Returns its root.</summary>
    public Node Open(string name)
    {
        if (!_pages.TryGetValue(name, out List<TextLine>? steps))
            throw new FormatException($"there is no page \"{name}\", only {string.Join(' ', Names)}");

        // Passes the difference to the wanted amount, so the purse does not grow with each page:
        // from 40 coins, 12800 are added to reach 12840.
        Wallet purse = Saved.Wallet;
        purse.IncreaseCoinsByValue(12840 - purse.DigiPoint, ePurchaseType.DIGI_POINTS, eProcessType.FREE);
        purse.IncreaseCoinsByValue(214 - purse.GoldPoint, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        purse.IncreaseEnergyUnitsByValue(4 - purse.EnergyUnits, eProcessType.FREE);
        App app = App.Current;
        // Loops over a copy, as destroying a node may change the list of children.
        foreach (Node old in app.Top.Children.ToArray())
            if (!old.Survives)
                old.Destroy();
        // The setting is static, so its old value is put back even if a step throws.
        bool samples = Layout.ShowsSamples;
        Layout.ShowsSamples = true;
        try
        {
            Node page = new(name);
            // Splits into three parts at most, so the last keeps its spaces: "text title two
            // words" becomes "text", "title" and "two words".
            foreach (TextLine step in steps)
                step.ReadBy(line => Do(page, line.Text.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)));
            return page;
        }
        finally
        {
            Layout.ShowsSamples = samples;
        }
    }

    static void Do(Node page, string[] step)
    {
        if (step[0] == "page")
        {
            // For a header, the third part holds one or more layouts, all made directly below the
            // page.
            foreach (string layout in step[2].Split(' ', StringSplitOptions.RemoveEmptyEntries))
                Make(layout, page);
            return;
        }
        Node node = Find(page, step[1]) ?? throw new FormatException($"{page.Name} has no \"{step[1]}\"");
        switch (step[0])
        {
            case "on" or "off":
                node.On = step[0] == "on";
                break;
            case "text":
                node.Own<Label>().Term = step[2];
                break;
            case "sprite":
                node.Own<Sprite>().Name = step[2];
                break;
            case "value":
                node.Own<Slider>().Value = Numeral.Read(step[2]);
                break;
            case "at":
                string[] at = step[2].Split(',');
                node.Position = new(Numeral.Read(at[0]), Numeral.Read(at[1]), 0);
                break;
            case "size":
                string[] size = step[2].Split(',');
                node.Own<Widget>().Size = new(Numeral.Read(size[0]), Numeral.Read(size[1]));
                break;
            case "depth":
                node.Own<Panel>().Depth = int.Parse(step[2], CultureInfo.InvariantCulture);
                break;
            case "make":
                Make(step[2], node);
                break;
            case "fill":
                Fill(node, step[2].Split(' '));
                break;
            case "choose":
                node.Own<Toggle>().IsOn = true;
                break;
            case "play":
                foreach (Tween tween in node.Tweens())
                    tween.PlayForward();
                break;
            case var what:
                throw new FormatException($"\"{what}\" is none of page, on, off, text, sprite, value, at, size, depth, make, fill, choose, play");
        }
    }

    /// <summary>
    /// Turns a missing layout into a FormatException, so that the checks can report it and go on
    /// with the next page.
    /// </summary>
    static Node Make(string path, Node parent) => Content.Make(Content.Screens + path, parent) ?? throw new FormatException($"{path} cannot be made");

    /// <summary>Many copies of one part, each with another robot: the part, how many, at which scale.</summary>
    static void Fill(Node node, string[] with)
    {
        // Takes the portraits whose name also has a text ending in "_name", as each robot supplies
        // both a picture and a title.
        string[] robots = [.. ContentFolder.Shipped.List("portraits").Select(path => path[(path.LastIndexOf('/') + 1)..]).Where(name => Texts.Has(name + "_name"))];
        for (int i = 0; i < int.Parse(with[1], CultureInfo.InvariantCulture); i++)
        {
            Node made = Make(with[0], node);
            // Numbered names such as "00" and "01" let later steps address a single copy.
            made.Name = $"{i:00}";
            made.Scale *= with.Length > 2 ? Numeral.Read(with[2]) : 1;
            // Steps through the robots by five, so neighbours differ: with 12 robots, the copies
            // get 0, 5, 10, 3, 8 and so on. The title below uses the same index, so it matches the
            // picture.
            if (made.Search("card")?.Get<Sprite>() is { } picture)
                picture.Name = robots[i * 5 % robots.Length];
            if ((made.Search("card_title") ?? made.Search("apply_to"))?.Get<Label>() is { } title)
                title.Term = robots[i * 5 % robots.Length] + "_name";
        }
        // Only after the loop, when all copies are there to be arranged.
        node.Get<Grid>()?.Reposition();
    }

    /// <summary>The first name of the path is searched for, the rest followed.</summary>
    static Node? Find(Node page, string path)
    {
        // For "list/00/card", "list" is searched for below each child of the page in turn, and
        // "00/card" is then looked up from the first match alone.
        string[] part = path.Split('/', 2);
        Node? first = page.Children.Select(child => child.Search(part[0])).FirstOrDefault(found => found != null);
        return part.Length == 1 ? first : first?.Search(part[1]);
    }
}
