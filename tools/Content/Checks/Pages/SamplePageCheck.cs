namespace Clankdown.Tools;

/// <summary>Opens all pages with their sample values from content/screens/pages.txt, which fails if a layout lacks a widget.</summary>
static class SamplePageCheck
{
    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App app = new(host);
        SamplePages samples = new();
        HashSet<string> mistakes = [];
        foreach (string page in samples.Names)
            try
            {
                foreach (Sprite sprite in samples.Open(page).All<Sprite>(off: true).Where(sprite => sprite.Name != "" && !Sprite.Exists(sprite.Name)))
                    mistakes.Add($"content/{sprite.Node.Source ?? "sprites.txt:1"}: there is no picture \"{sprite.Name}\"");
            }
            catch (FormatException e)
            {
                mistakes.Add(e.Message);
            }
        return mistakes.Concat(host.Errors);
    }
}
