using System.Numerics;

namespace Clankdown.Game;

/// <summary>Shows a fight in its arena: passes each event of the rules on to the part of the display that it concerns.</summary>
public sealed class RingView : FightView
{
    internal const string WordStyle = "combo";   // dark round the letters: many words are as white as some robots
    const int WordSize = 50;
    const float WordSeconds = 1.8f;
    const float OnceSeconds = 2;        // a robot's word is not repeated sooner
    const float NearlyThere = 0.5f;     // metres: so near the robots seem to touch, and the word is not "too far"
    const string NumberStyle = "damage";
    const float NumberSeconds = 1;
    const float Rise = 0.45f;           // metres
    const float UsualHeight = 1.9f;     // of a robot for which these distances are meant

    static readonly Vector2 AtFeet = new(-0.3f, 0), AboveFallen = new(0.3f, 0.9f);

    static readonly (Vector4 Top, Vector4 Bottom)
        Gold = (new(1, 0.93f, 0.6f, 1), new(1, 0.7f, 0.2f, 1)),
        Red = (new(1, 0.72f, 0.6f, 1), new(1, 0.3f, 0.2f, 1)),
        Blue = (new(0.75f, 0.93f, 1, 1), new(0.25f, 0.65f, 1, 1)),
        White = (new(1, 1, 1, 1), new(0.7f, 0.76f, 0.82f, 1)),
        Green = (new(0.95f, 1, 0.75f, 1), new(0.45f, 1, 0.2f, 1));

    static readonly Vector2 AtHips = new(0, -0.2f);             // from their middle
    static readonly Vector2 InCorner = new(190, 135);           // from the lower corner of the special's side, above its name

    TagTeamController _fight = null!;
    FtueIngame? _lessons;               // only in the first fight

    (AnimationController? Robot, string Text) _said;
    double _saidAt, _restToldAt = double.NegativeInfinity;

    public InGameController Screens { get; private set; } = null!;
    public IngameNotificationController Banners { get; private set; } = null!;

    /// <summary>Null before the first two robots stand in the ring.</summary>
    public HUDScreen? Hud { get; private set; }

    /// <summary>Null in a scene without one.</summary>
    public GameCamera? Camera { get; private set; }

    QTEManager Arrows => Screens.Arrows;

    public override void Begin(TagTeamController fight)
    {
        _fight = fight;
        Banners = Content.MakePart("screens/parts/UI Root").Find<IngameNotificationController>("IngameNotification");
        Screens = Node.Named("ingame_menu")!.Own<InGameController>();
        Screens.Begin(fight);
        _lessons = FtueIngame.InScene;
        Camera = GameCamera.InScene;
        floatingText.ClearAll();
    }

    public override void Add(AnimationController robot)
    {
        AnimationEvents display = robot.Node.Add<AnimationEvents>();
        robot.Node.Add<Lamps>();
        robot.Node.Add<DamageSum>().Show = lost => ShowNumber(robot, new Damage(lost, eDamageType.lp_hp));
        display.FilmedBy = SpecialCamera.Make(robot);
        ePassiveSkills synergy = robot.IsPlayers ? _fight.Chosen.PlayersSynergy : _fight.Chosen.RivalsSynergy;
        if (synergy != ePassiveSkills.None)
            robot.robotConfiguration.EnableSynergyVFX();
        RingSounds.Prepare(robot.Card.m_strRobotName, robot.Card.Info.Sound);
    }

    public override void Enter(AnimationController player, AnimationController opponent)
    {
        Camera?.Robot1 = player.Node;
        Camera?.Robot2 = opponent.Node;
        if (Hud != null)
            return;

        Hud = Screens.m_objHUDScreen;
        Hud.Begin(_fight);
    }

    public override void Follow(AnimationController robot)
    {
        if (robot.IsPlayers)
            _lessons?.Lessons.Follow(robot.prevState, robot.state);
    }

    public override void Cut() => Camera?.Snap();

    public override void TagItself() => RingSounds.PlayTag();

    public override void Use(Buff buff, AnimationController robot)
    {
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        BuffEffects.Show(buff.m_eBuffType, robot, buff.m_fActiveTime);
        if (buff.m_eBuffType == eBuffs.DIMINISHER)
            Hud?.Rival.Health.FlashLoss();
        else if (buff.m_eBuffType == eBuffs.THUG_WAYS)
            Hud?.Stolen.Fly();
    }

    public override void BeginSpecial(AnimationController robot, eCharacterState special)
    {
        Clear();
        robot.MySpecialCamera.Film(special);
        robot.MySpecialCamera.CameraSpeed = robot.DefaultAnimSpeed;
        if (robot.IsPlayers)
            _lessons?.BeginSpecial();
    }

    public override void EndSpecial(AnimationController robot)
    {
        robot.MySpecialCamera.HandBack();
        Banners.EndSpecial();
        Clear();
    }

    public override void Shield(AnimationController robot, bool isUp)
    {
        if (isUp)
            robot.robotConfiguration.EnableShield();
        else
            robot.robotConfiguration.DisableShield();
    }

    public override void AskFor(AnimationController robot, string key)
    {
        EndWords();         // the arrow comes where they stand
        Arrows.ShowQTE(key);
        if (!robot.state.IsSpecial())
            return;

        robot.MySpecialCamera.CameraSpeed = robot.CurrentAnimSpeed;
        RingSounds.PlaySlowMotion(robot);
        Arrows.OpenBar();
    }

    public override void StopAsking(AnimationController robot)
    {
        Arrows.HideQTE();
        if (!robot.state.IsSpecial())
            return;

        robot.MySpecialCamera.CameraSpeed = robot.CurrentAnimSpeed;
        RingSounds.PlaySpecial(robot);
        Arrows.CloseBar();
    }

    public override void AskAgain()
    {
        Arrows.ShowAgain();
        _lessons?.ExplainArrow();
    }

    public override void Announce(AnimationController robot, string text, string? special, bool isLast)
    {
        EndWords();         // what was said before, such as "Hit now!", is no longer true
        Banners.Show(robot.IsPlayers, text, special, isLast);
    }

    public override void LastFall(AnimationController robot) => Game.LastFall.Begin(robot, Banners);
    public override void TimeUp() => Screens.MatchTimeUp();

    public override void Decide()
    {
        Camera?.Node.Get<LastFall>()?.Unmute();
        Sounds.Play(RingSounds.Crowd, "crowd_roar");
        MenuSounds.Play(eSoundName.X5_sfx_game_end_slam);
    }

    public override void Celebrate(AnimationController winner)
    {
        Banners.EndLastCall();
        winner.MySpecialCamera.Film(eCharacterState.Win);
    }

    public override void ShowResult() => Screens.ShowWinScreen();

    public override void Clear() => floatingText.ClearAll();


    // a word and a sound for blows whose result is not obvious

    bool HasWords => _fight.Terms.HasComments;

    public override void Judge(AnimationController attacker, BlowOutcome outcome)
    {
        if (attacker.IsPlayers && outcome is not (BlowOutcome.Landed or BlowOutcome.Interrupts))
            Arrows.HideWords();
        if (!HasWords)
            return;

        AnimationController rival = attacker.Rival;
        switch (outcome)
        {
            case BlowOutcome.Guarded or BlowOutcome.FallsShort when attacker.m_objAIComponent is { Intent: RivalIntent.Rests }:
                AnnounceRest(attacker);
                break;
            case BlowOutcome.Interrupts when attacker.IsPlayers:
                Say(attacker, "blow_first_text", Gold, "blow_interrupted");
                break;
            case BlowOutcome.Interrupts:
                Say(rival, "blow_interrupted_text", Red, "blow_interrupted");
                break;
            case BlowOutcome.Countered:
                Say(attacker, "blow_countered_text", Blue, "blow_countered");
                break;
            case BlowOutcome.Guarded when attacker.IsPlayers:
                Say(rival, "blow_guarded_text", White);         // the guard itself is heard
                break;
            case BlowOutcome.Landed when _fight.Terms.SparesPlayer && !attacker.IsPlayers && rival.state.IsDown():
                Say(rival, "blow_spared_text", White, from: AboveFallen);       // its bar is still full
                break;
            case BlowOutcome.ShruggedOff:
                Say(rival, "blow_shrugged_off_text", rival.IsPlayers ? Gold : Red, "blow_shrugged_off");
                break;
            case BlowOutcome.FallsShort when attacker.IsPlayers && rival.IsAlive:
                bool isNear = attacker.Footwork.DistanceToRival < attacker.Frames.hitDist + NearlyThere;
                Say(attacker, isNear ? "blow_short_text" : "blow_too_far_text", White, "blow_too_far");
                break;
        }
    }

    public override void Miss()
    {
        if (HasWords)
            Arrows.PlayLp4MissAnimation();
    }

    public override void Praise(eCharacterState blow)
    {
        if (HasWords)
            Arrows.PlaySucessTextAnimation(blow);
    }

    public override void Open(AnimationController rival)
    {
        if (HasWords && Clock.Game.Since(_restToldAt) > OnceSeconds)        // the last blow of its combo may have announced the rest already
            AnnounceRest(rival);
    }

    /// <summary>The rival's combo is over: plays a sound and, early in the career, also shows a word.</summary>
    void AnnounceRest(AnimationController rival)
    {
        _restToldAt = Clock.Game.Now;
        Sounds.Play("Attack_Connect", "blow_now");
        if (!_fight.Chosen.IsForBeginners)
            return;

        floatingText? word = Say(rival, "blow_now_text", Green);
        word?.IsOver = () => rival.m_objAIComponent is not { Intent: RivalIntent.Rests };
    }

    /// <summary>Shows a word in place of the last one, as the two would overlap.</summary>
    floatingText? Say(AnimationController robot, string text, (Vector4 Top, Vector4 Bottom) colours, string? sound = null, Vector2? from = null)
    {
        if (sound != null)
            Sounds.Play("Attack_Connect", sound);
        bool isRepeated = _said == (robot, text) && Clock.Game.Since(_saidAt) < OnceSeconds;
        if (isRepeated || !robot.IsAlive || !robot.Rival.IsAlive)
            return null;        // of a beaten robot, "Switched off" stands there

        _said = (robot, text);
        _saidAt = Clock.Game.Now;
        EndWords();
        floatingText word = Make(Texts.Of(text), WordStyle, WordSize, colours);
        Float(word, robot, robot.Node, from ?? AtFeet, WordSeconds);
        return word;
    }

    /// <summary>All words of a fight have one row, above the buttons: a new one ends the last.</summary>
    void EndWords()
    {
        floatingText.End(WordStyle);
        Arrows.HideWords();
    }


    // floating damage numbers over the robots

    public override void ShowNumber(RobotHealthSystem health, Damage damage)
    {
        if (damage.type == eDamageType.lp_hp)
            health.Robot.Node.Own<DamageSum>().Add();
        else
            ShowNumber(health.Robot, damage);
    }

    /// <summary>During a special, only the special's damage is shown.</summary>
    void ShowNumber(AnimationController robot, Damage damage)
    {
        bool isHidden = damage.type != eDamageType.special && robot.state.IsOfSpecial();
        if (Saved.Settings.ShowsDamage && damage.value > 0 && !isHidden)
            Write(robot, damage);
    }

    /// <summary>Shows a number at the robot's hips, in place of its last one. A special's is shown above its name.</summary>
    void Write(AnimationController robot, Damage damage)
    {
        bool isSpecials = damage.type == eDamageType.special;
        Node hips = robot.robotConfiguration.Pelvis ?? robot.Node;      // a body that is thrown is not where the robot stands
        floatingText.End(NumberStyle, isSpecials ? null : hips);
        int size = damage.type switch
        {
            eDamageType.special or eDamageType.passive_special => 60,
            eDamageType.lp_hp or eDamageType.passive_lp_hp => 50,
            _ => 40,
        };
        floatingText number = Make(damage.value.ToString("0"), NumberStyle, size, DamageColours.Of(damage.type));
        number.Body = robot.Node.Get<Model>();
        number.IsOver = () => robot.state.IsGetOut();
        if (isSpecials)
            ShowInCorner(number, robot);
        else
            Float(number, robot, hips, AtHips, NumberSeconds);
    }

    /// <summary>Makes a number or a word.</summary>
    static floatingText Make(string writing, string style, int size, (Vector4 Top, Vector4 Bottom) colours)
    {
        floatingText text = floatingText.Instantiate();
        text.Style = style;
        text.Text = writing;
        text.Color = Vector4.One;
        text.SetGradient(colours.Top, colours.Bottom);
        text.FontSize = size;
        return text;
    }

    /// <summary>Lets a text rise beside the robot. It never reaches its head.</summary>
    /// <param name="part">What the text follows: the robot, or a part of its body.</param>
    /// <param name="from">Where it begins: metres backwards and up from there.</param>
    void Float(floatingText text, AnimationController robot, Node part, Vector2 from, float seconds)
    {
        float scale = robot.Card.Info.BodyHeight / UsualHeight;
        Vector3 start = (robot.Node.Up * from.Y - robot.Node.Forward * from.X) * scale;
        Vector3 end = start + robot.Node.Up * Rise;
        text.FollowTarget(part, end, part.World + start, Camera?.Node.Get<Camera>(), seconds);
    }

    /// <summary>Shows the damage of a special above its name, in the corner of the attacker.</summary>
    static void ShowInCorner(floatingText text, AnimationController hurt)
    {
        Vector2 corner = Screen.Size / 2 - InCorner;
        text.SetParam(hurt.IsPlayers ? corner.X : -corner.X, -corner.Y, NumberSeconds);
    }
}
