using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class StoreBackupTests : GameTest
{
    [Fact]
    public void A_backup_is_taken_over_whole_or_not_at_all()
    {
        CustomPlayerPref.SetInt("wins", 3);
        CustomPlayerPref.SetString("quote \"", "a,b");
        string backup = CustomPlayerPref.GetPlayerPrefJSON("game", "", 4);
        Assert.EndsWith(""", "ProgressionLevel":4, "AppMajorVersion":1, "int":[{"Key":"wins", "Value":3}],"float":[],"string":[{"Key":"quote \u0022", "Value":"a,b"}]}""", backup);
        CustomPlayerPref.SetInt("wins", 9);

        ExpectedErrors.Add("The saved preferences cannot be read");
        Assert.False(CustomPlayerPref.LoadPlayerPrefFromJSON(backup[..^5]));
        Assert.Equal(9, CustomPlayerPref.GetInt("wins"));
        Assert.True(CustomPlayerPref.LoadPlayerPrefFromJSON(backup));
        Assert.Equal((3, "a,b"), (CustomPlayerPref.GetInt("wins"), CustomPlayerPref.GetString("quote \"")));
    }
}
