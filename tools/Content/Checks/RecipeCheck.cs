using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Whether every robot, place and effect can be read. Tells the first mistake of each file.</summary>
static class RecipeCheck
{
    static readonly string[] OwnClips = ["sp1", "sp2", "sp3", "win"];

    public static IEnumerable<string> Find(ContentFolder content)
    {
        HashSet<string> mistakes = [];
        foreach (string robot in Names("robots").Union(Cast.All))
            Read(() => RobotReader.Read(content, robot));
        foreach (string robot in Cast.All)
            foreach (string clip in OwnClips)
                Read(() => _ = Cast.Moves(robot)[clip]);
        foreach (string arena in Names("arenas"))
            Read(() => ArenaReader.Load(content, arena));
        Moves portraits = Moves.OfStyle(content, "portrait");
        foreach (string style in Cast.Styles.Where(style => !portraits.Has(style)))
            mistakes.Add($"content/clips/portrait.txt: there is no pose for the style {style}");
        Read(() =>
        {
            EffectBook effects = EffectBook.Of(content);
            foreach (EffectBook.Entry effect in effects.Entries)
                Read(() => effects.RecipeOf(effect, EffectBook.Families[0]));
        });
        return mistakes;

        IEnumerable<string> Names(string folder) => content.List(folder).Select(path => path[(folder.Length + 1)..]).Where(name => !name.Contains('/'));

        void Read(Action recipe)
        {
            try
            {
                recipe();
            }
            catch (FormatException e)
            {
                mistakes.Add(e.Message);
            }
        }
    }
}
