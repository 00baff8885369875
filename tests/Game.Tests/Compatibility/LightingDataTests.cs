/*
 * Each test starts a fight in a named arena and reads Loader.Light, which has to follow the record
 * in currentLightMapData.
 */
using System.Numerics;
using Clankdown.Art;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class LightingDataTests : ArenaTest
{
    LightSettingLoader Loader => App.Top.All<LightSettingLoader>().Single();

    [Fact]
    public void The_records_of_an_arena_give_the_light_that_its_recipe_describes()
    {
        Fight(new TrialFight { Arena = "dojo" });
        LightKey chosen = Loader.Light;
        Loader.SetShaderParams(Loader.currentLightMapData!, changeTextures: true);
        Assert.Equal(chosen, Loader.Light);
    }

    [Fact]
    public void Only_the_record_in_use_changes_the_picture()
    {
        Fight(new TrialFight { Arena = "asian_palace" });
        LightingData current = Loader.currentLightMapData!;
        // The other records get 70 and the current one 50, so a value taken from the wrong record
        // shows at once.
        foreach (LightingData record in Loader.lightingDataList)
            record.FogEnd = record == current ? 50 : 70;
        Assert.Equal((50, 50), (Loader.Light.HazeRange.Y, Material.Global.Values["FogEnd"].X));

        // Without lamps to begin with, the zero after Emissive goes off would prove nothing.
        Assert.NotEqual(Vector3.Zero, Loader.Light.Lamps);
        current.Emissive = false;
        Assert.Equal((Vector3.Zero, 0), (Loader.Light.Lamps, Loader.Light.Windows));
    }
}
