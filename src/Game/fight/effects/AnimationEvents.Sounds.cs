using Clankdown.Art;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Game;

/// <content>Sounds of moves and blows, in the version of the robot's family.</content>
public sealed partial class AnimationEvents
{
    const string Prefix = "X5_sfx_";
    const string Crowd = "crowd";   // what begins so comes from all around
    const float Battered = 0.3f;    // of its health: below that something has come loose
    const float Deeper = 0.25f;     // a robot of twice the weight sounds three semitones lower

    /// <summary>This robot's sounds, by the name in the tables.</summary>
    readonly Dictionary<string, string> _moveSounds = [];

    RobotCardInfo Card => Robot.Card;
    eRobotSoundType Family => Card.Info.Sound;
    Roster.Entry InRoster => field ??= Roster.Of(ContentFolder.Shipped)[$"{Card.m_eRobotName}"];

    /// <summary>Where all sounds of this robot come from.</summary>
    Speaker Voice => field ??= MakeVoice();

    /// <summary>The ending of a sound's name that only light or only heavy robots use.</summary>
    string ByBuild => InRoster.Build switch
    {
        Build.Light => "_light",
        Build.Heavy => "_heavy",
        _ => "",
    };

    [ClipEvent]
    public void PlaySoundByName(string part)
    {
        Sounds.Play(MoveSound(part), part.StartsWith(Crowd, StringComparison.Ordinal) ? null : Voice);
    }

    [ClipEvent]
    public void PlayRobotSpecificSound(string sfx) => Sounds.Play($"{Prefix}{Card.m_eRobotName}_{sfx}");

    [ClipEvent] public void HitFloor() => PlayFamily("ground_fall" + ByBuild);

    [ClipEvent]
    public void GetupRobot()
    {
        PlayFamily("translation");
        if (Robot.state == GetIn)
            PlayFamily("landing" + ByBuild);
    }

    /// <summary>First the attacker's sound, then that of the part that is hit. The heaviest blows drown the second one.</summary>
    public void PlayHit(string effect)
    {
        (string? strike, string? answer) = BlowOf(effect) switch
        {
            "tinyattack" => ("extra_light_attack", "reaction_light"),
            "smallattack" => ("light_attack", "reaction_light"),
            "mediumattack" => ("medium_attack", "reaction_medium"),
            "heavyattack" => ("heavy_attack", "reaction_heavy"),
            "superheavyattack" => ("super_heavy_attack", "reaction_heavy"),
            "extremeattack" => ("extreme_attack", null),
            _ => default((string?, string?)),
        };
        if (strike != null)
            Robot.Rival.m_animEvent.PlayBlow(strike, IsHeavy(effect));
        if (answer != null)
            PlayFamily(answer);
        if (Robot.Health < Battered)
            PlayFamily("damage");
        if (answer == "reaction_heavy" && Robot.state is HP1Reaction or HP2Reaction)
            PlayFamily("scrape" + ByBuild);
    }

    /// <summary>The weight of the blow, and what the attacker strikes with.</summary>
    void PlayBlow(string strike, bool isHeavy)
    {
        PlayFamily(strike);
        Sounds.Play($"{InRoster.Style}_touch{(isHeavy ? "_heavy" : "")}", Voice);
    }

    void PlayGuard(bool isHeavy)
    {
        string shield = InRoster.HasShield ? "_shield" : "";
        string weight = isHeavy ? "_heavy" : "";
        PlayFamily("successful_block" + shield + weight);
        if (isHeavy)
            PlayFamily("scrape" + ByBuild);
    }

    /// <summary>How strong a blow is, by its effect: "heavyattack" for "heavyattack_GRADE_RANK Head".</summary>
    static string? BlowOf(string? effect) => effect?.Split('_', '2')[0];

    static bool IsHeavy(string? effect) => BlowOf(effect) is "heavyattack" or "superheavyattack" or "extremeattack";

    string MoveSound(string part)
    {
        if (!_moveSounds.TryGetValue(part, out string? sound))
            sound = _moveSounds[part] = $"{Prefix}{Family.ToString().ToLowerInvariant()}_{part}";
        return sound;
    }

    /// <summary>Plays a sound of the robot's family, if it has any.</summary>
    void PlayFamily(string part)
    {
        if (RingSounds.WordOf(Family) is { } word)
            Sounds.Play($"{Prefix}{word}_{part}", Voice);
    }

    Speaker MakeVoice()
    {
        Speaker voice = Node.Add<Speaker>();
        voice.Pitch = MathF.Pow(InRoster.Weight, -Deeper);
        return voice;
    }
}
