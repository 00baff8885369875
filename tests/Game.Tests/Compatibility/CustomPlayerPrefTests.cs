/*
 * Checks that CustomPlayerPref and Prefs share one store, so a value set through either is read
 * through the other, and that setting a value that is already there writes nothing.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class CustomPlayerPrefTests : GameTest
{
    [Fact]
    public void Older_scripts_and_the_game_use_the_same_values()
    {
        CustomPlayerPref.SetInt("wins", 12);
        CustomPlayerPref.SetFloat("time", 1.5f);
        CustomPlayerPref.SetString("name", "Öl");
        Assert.Equal((12, 1.5f, "Öl"), (Prefs.GetInt("wins"), Prefs.GetFloat("time"), Prefs.GetText("name")));

        Prefs.Set("wins", 13);
        // A whole number can also be read as a float or as text.
        Assert.Equal((13, 13f, "13"), (CustomPlayerPref.GetInt("wins"), CustomPlayerPref.GetFloat("wins"), CustomPlayerPref.GetString("wins")));
        // CustomPlayerPref keeps the names of its keys in a list for each type.
        Assert.Equal(("wins", "time", "name"), (Prefs.GetText("PrefIntKeys"), Prefs.GetText("PrefFloatKeys"), Prefs.GetText("PrefStringKeys")));
    }

    [Fact]
    public void Only_a_new_value_is_written()
    {
        // Zero is what a missing number reads as, so nothing is stored.
        CustomPlayerPref.SetInt("wins", 0);
        Assert.False(CustomPlayerPref.HasKey("wins"));
        CustomPlayerPref.SetInt("wins", 3);
        CustomPlayerPref.SetInt("wins", 3);
        CustomPlayerPref.SetString("name", "");
        Assert.Equal(1, CustomPlayerPref.ChangeCount);
    }
}
