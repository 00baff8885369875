namespace Clankdown.Tools;

/// <summary>Which flights the camera takes when a robot wins or shows a special.</summary>
static class CameraFiles
{
    // the winner's flight is named so that the game takes its mirror image for robots on the right, as it does for specials
    static readonly (string State, string Flight)[] Flights = [("win", "spotlight"), ("sp1", "sp1"), ("sp2", "sp2"), ("sp3", "sp3")];

    public static IEnumerable<MadeFile> Make(DesignTables tables) =>
        [new("data/special_camera_data/spcam_animfile.txt",
            tables["roster"].SelectMany(r => Flights.Select(f => $"{r["id"]}_{f.State},{r["id"]}_{f.Flight}"))) { Source = MadeFile.Tables("roster") }];
}
