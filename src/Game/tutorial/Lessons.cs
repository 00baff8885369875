namespace Clankdown.Game;

/// <summary>The one switch of the tutorial. Off, nobody is taught, whatever the saved game says.</summary>
public static class Lessons
{
    public static ref bool AreOn => ref App.State<Data>().AreOn;

    sealed class Data
    {
        public bool AreOn;
    }
}
