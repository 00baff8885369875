/*
 * Boots the game on a headless host, loads the menu scene and waits for its controller, because
 * the list of pages is read from the loaded scene. It then opens each listed page and runs it
 * briefly. Sprite names without a picture, failed lookups and logged warnings are returned
 * together; if the menu does not open in time, that is the only result.
 */
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Opens every page of the menu once, as some names in layouts are only looked up then.</summary>
static class OpeningCheck
{
    const float SecondsOfPage = 0.2f, SecondsToMenu = 10;

    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App app = new(host);
        Boot.Start(app);
        App.Current.Load($"{eArena.GameMenu}");
        if (!host.Run(app, SecondsToMenu, () => MainMenuContoller.Instance != null))
            return ["the menu does not open"];

        List<string> mistakes = [];
        Veteran.Become();
        foreach (Type page in MenuVisitor.Screens)
            try
            {
                MainMenuContoller.Instance?.Open(page);
                host.Run(app, SecondsOfPage);
                mistakes.AddRange(app.Top.All<Sprite>().Where(sprite => sprite.Name != "" && !Sprite.Exists(sprite.Name))
                    .Select(sprite => $"content/sprites.txt:1: no line leads to a picture for \"{sprite.Name}\" ({ShownText.Path(sprite.Node)})"));
            }
            catch (KeyNotFoundException e)
            {
                mistakes.Add(e.Message);
            }
        // Keeps the first line of each logged text, so that differing details below it do not stop
        // Distinct from merging equal messages.
        return mistakes.Concat(host.Lines.Where(line => line.Level >= LogLevel.Warning).Select(line => line.Text.Split('\n')[0])).Distinct();
    }
}
