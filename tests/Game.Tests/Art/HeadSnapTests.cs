using Clankdown.Art;

namespace Clankdown.Tests;

public sealed class HeadSnapTests
{
    const string ToItsLeft = "lp1reaction", ToItsRight = "lp2reaction";

    [Theory]
    [InlineData("brawler", "lp1", ToItsRight)]          // left jab
    [InlineData("brawler", "lp2", ToItsLeft)]
    [InlineData("gunslinger", "lp1", ToItsLeft)]        // begins with the right hand
    [InlineData("gunslinger", "lp2", ToItsRight)]
    [InlineData("fencer", "lp2", ToItsRight)]           // backhand
    public void A_struck_head_goes_where_the_blow_goes(string style, string blow, string seen)
    {
        Moves attacker = Moves.OfStyle(ContentFolder.Shipped, style), victim = Moves.OfStyle(ContentFolder.Shipped);

        Movement asked = victim[attacker[blow].Data!.Reaction];

        Assert.Equal(seen, victim.Follow(attacker[blow].Strikes[0], asked).Name);
    }
}
