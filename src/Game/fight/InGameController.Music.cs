namespace Clankdown.Game;

/// <content>Adaptive music: at the points where a song may change, the health of both robots chooses the next.</content>
public sealed partial class InGameController
{
    const string Intro = "INTRO", Action = "ACTION", Won = "WIN", Lost = "LOSE";
    const string Foreman = "foreman";
    const float Ahead = 0.2f;
    const float LastRobotHeat = 0.5f;
    const int Percent = 100;
    internal const float LittleHealth = 20;      // in per cent: below that somebody is winning
    const int Even = 1, Winning = 2, Losing = 3;

    /// <summary>Health in per cent when it was last compared.</summary>
    public float playerHealth, opponethealth;

    string _playlist = Intro;

    static Music Music => Sounds.Music;

    public static void PlayArenaThemeMusic()
    {
        Music.Place = Career.InRing is { EndsWorks: true } ? Foreman : App.Current.Scene;
        PlayIntroSound();
    }

    public static void PlayIntroSound() => Music.Play(Intro);

    /// <summary>The state of the fight for the music: 1 even, 2 the player is winning, 3 losing.</summary>
    public int GetWinLooseState()
    {
        playerHealth = Percent * (Fight?.Players.InRing.Health ?? 0);
        opponethealth = Percent * (Fight?.Opponents.InRing.Health ?? 0);
        return playerHealth >= LittleHealth && opponethealth >= LittleHealth ? Even
            : opponethealth > LittleHealth ? Losing
            : playerHealth > LittleHealth || playerHealth >= opponethealth ? Winning
            : Losing;
    }

    /// <summary>Once a team has nobody left on its bench, the music does not calm down any more.</summary>
    static void HeatMusic() =>
        Music.LeastHeat = !GameStateMachine.IsDecided && Fight is { } fight && !(fight.Players.HasRelief && fight.Opponents.HasRelief) ? LastRobotHeat : 0;

    void ChooseMusic()
    {
        if (!GameStateMachine.IsRunning || Music is not { IsPlaying: true } music || music.Position < music.Length - (music.Fade + Ahead))
            return;

        bool isFirst = _playlist == Intro;
        string next = isFirst ? Action : GetWinLooseState() switch { Winning => Won, Losing => Lost, _ => Action };
        if (next == _playlist)
            return;

        _playlist = next;
        Music.Play(next, returns: !isFirst);        // each fight has a song of its own, to which it returns
    }
}
