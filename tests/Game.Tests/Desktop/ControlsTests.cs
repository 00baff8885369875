/*
 * Compares the table in Controls.Keys with the keys that the game knows.
 */
using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class ControlsTests
{
    [Fact]
    public void Every_key_that_the_game_asks_for_can_be_pressed_and_the_number_pad_types_what_it_says()
    {
        Assert.Equal(Enum.GetValues<Key>().Order(), Controls.Keys.Select(key => key.To).Distinct().Order());
        // Picks names of just K, p and one digit, such as Kp7, whose digit must survive.
        Assert.All(Controls.Keys.Where(key => $"{key.From}" is ['K', 'p', >= '0' and <= '9']), key => Assert.Equal($"{key.From}"[^1], $"{key.To}"[^1]));
    }
}
