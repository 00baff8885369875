namespace Clankdown.Tools;

/// <summary>The camera flights for victories and specials.</summary>
static class CameraFiles
{
    static readonly (string State, string Flight)[] Flights = [("win", "spotlight"), ("sp1", "sp1"), ("sp2", "sp2"), ("sp3", "sp3")];

    public static IEnumerable<MadeFile> Make(DesignTables tables) =>
        [new("data/special_camera_data/spcam_animfile.txt",
            tables["roster"].SelectMany(r => Flights.Select(f => $"{r["id"]}_{f.State},{r["id"]}_{f.Flight}"))) { Source = MadeFile.Tables("roster") }];
}
