namespace Clankdown.Game;

/// <summary>Starts the game's parts in their order, and stays as long as the game runs.</summary>
public sealed partial class GameInitializer : Component
{
    const float NotchShape = 2;

    /// <summary>A window so wide that its sides may be covered.</summary>
    public static bool HasNotch => App.Current.Host.Window is { Y: > 0 } window && window.X / window.Y > NotchShape;

    static bool[] Initializations => App.State<Data>().Initializations;

    /// <summary>Runs one stage of the start. Each runs once, whoever asks for it.</summary>
    public static void Initialize(eInitialize stage)
    {
        if (Initializations[(int)stage])
            return;
        Initializations[(int)stage] = true;
        if (stage == eInitialize.FEATURES)
            StartFeatures();
    }

    /// <summary>Each finds those before it ready.</summary>
    static void StartFeatures()
    {
        PassiveSkills.Init();
        PlayerGameData.Init();
        GameProgressionController.Init();
    }

    sealed class Data
    {
        public bool[] Initializations = new bool[(int)eInitialize.MAX];
    }
}
