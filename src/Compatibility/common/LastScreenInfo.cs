namespace Clankdown.Compatibility;

/// <summary>The screen shown last, and where in it the player was.</summary>
public static class LastScreenInfo
{
    public static ref string? CurrentScreen => ref App.State<Data>().CurrentScreen;
    public static ref int Index => ref App.State<Data>().Index;
    public static ref int SubIndex => ref App.State<Data>().SubIndex;
    public static ref int Contoller => ref App.State<Data>().Contoller;

    sealed class Data
    {
        public string? CurrentScreen;
        public int Index;
        public int SubIndex;
        public int Contoller;
    }
}
