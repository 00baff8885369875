/*
 * Plays one scripted fight of taps and swipes and writes its film and the host's errors to a text
 * file.
 */
namespace Clankdown.Tests;

public class StringTests : FightTest
{
    [Fact]
    public void Film_it()
    {
        Fight();
        Tap(); Run(5); Tap(); Run(5); Tap();
        Run(120);
        Swipe(); Run(10); Swipe(); Run(10); Swipe();
        Run(200);
        File.WriteAllText("/tmp/fighter/film.txt", Film + string.Join("\n", Host.Errors));
    }
}
