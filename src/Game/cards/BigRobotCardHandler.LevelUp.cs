/*
 * Plays the level-up effects of the big card by switching nodes on and replaying the tweens on
 * them. FindLevelUp has to run first: it looks up the parts, subscribes to the two flashes and
 * hides what it found. LoadVFX then fills the spark holder, which PlayLevelUpVFX shows. The Play
 * methods don't call one another, so the caller sets their order; only the second flash starts by
 * itself, when the first one finishes. A part that the template lacks is null, and its step is
 * skipped.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>The animation of a level-up: a banner, sparks, and numbers that count up.</content>
public sealed partial class BigRobotCardHandler
{
    const float CardPitch = 200;

    /// <summary>The banner, and the text that grows on it.</summary>
    public TweenScale? levelUp, levelUpTextTween;

    /// <summary>Two flashes, one after the other.</summary>
    public TweenScale? sprite_anim_1, sprite_anim_2;

    public Node? LevelUp_anim, vfx_holder, stats_bg;

    /// <summary>Prepares the sparks of a level-up.</summary>
    /// <param name="i">The card's place on the result screen, from 0.</param>
    public void LoadVFX(int i)
    {
        // The shift happens only if the sparks were created: place 0 moves the holder by -200,
        // place 1 leaves it, place 2 moves it by 200. It is added to the current position, so each
        // further successful call moves the holder again.
        if (vfx_holder != null && Load("Prefabs/levelup_vfx", vfx_holder))
            vfx_holder.Position += new Vector3((i - 1) * CardPitch, 0, 0);
    }

    public void PlayLevelUpVFX() => Appear(vfx_holder);

    public void PlayLevelUpAnimation()
    {
        Appear(levelUp);
        Appear(levelUpTextTween);
        MenuSounds.Play(eSoundName.X5_sfx_level_up);
        levelUpTextTween?.Node.Get<TweenPosition>()?.Replay();
    }

    public void PlayLevelUpBgAnim()
    {
        LevelUp_anim?.On = true;
        LevelUp_anim?.Get<TweenScale>()?.Replay();
        LevelUp_anim?.Get<TweenAlpha>()?.Replay();
        Appear(sprite_anim_1);
    }

    public void PlayLavelUpTextAnim() => level?.Node.Get<TweenScale>()?.Replay();

    public void UpdateLevelUpText(int levelNo) => level?.Text = $"{levelNo}";

    /// <summary>Counts up from the old values to the new ones.</summary>
    public void PlayStatsCounter(float armor_old, float power_old, float armor_new, float power_new)
    {
        Count(damage_value, power_old, power_new);
        // Armor is shown by the health label and power by the damage label; keep the pairs when
        // changing the arguments.
        Count(health_value, armor_old, armor_new);
        stats_bg?.On = true;
        stats_bg?.Get<TweenScale>()?.PlayForward();
        stats_bg?.Get<TweenAlpha>()?.PlayForward();
    }

    public void UpdateStatsOnLevelUp(int levelNo, float armor, float power)
    {
        UpdateLevelUpText(levelNo);
        ShowStats(armor, power);
    }

    public void SkipWinScreenAnimations()
    {
        HideLevelUp();
        // Puts both numbers back where their position tweens start.
        foreach (Label? value in (ReadOnlySpan<Label?>)[damage_value, health_value])
            if (value?.Node.Get<TweenPosition>() is { } tween)
                value.Node.Position = tween.From;
    }

    void FindLevelUp()
    {
        levelUp = Node.Part<TweenScale>("LevelUp");
        levelUpTextTween = Node.Part<TweenScale>("LevelUpText");
        sprite_anim_1 = Node.Part<TweenScale>("sprite_anim_1");
        sprite_anim_2 = Node.Part<TweenScale>("sprite_anim_2");
        LevelUp_anim = Node.Search("LevelUp_anim");
        vfx_holder = Node.Search("vfx_holder");
        stats_bg = Node.Search("stats_bg");
        // Hidden here and not in HideLevelUp, so skipping the animations leaves this background as
        // it is.
        stats_bg?.On = false;
        sprite_anim_1?.Finished += OnSprite1Finished;
        sprite_anim_2?.Finished += OnSprite2Finished;
        // Must come after the lookups, because it hides the nodes through the fields set above.
        HideLevelUp();
    }

    void HideLevelUp()
    {
        foreach (Node? part in (ReadOnlySpan<Node?>)[levelUp?.Node, levelUpTextTween?.Node, LevelUp_anim, vfx_holder, sprite_anim_1?.Node, sprite_anim_2?.Node])
            part?.On = false;
    }

    /// <summary>
    /// Subscribed only if the first flash was found, hence the "!". The second flash may still be
    /// missing, and then the sequence ends here.
    /// </summary>
    void OnSprite1Finished()
    {
        sprite_anim_1!.Node.On = false;
        Appear(sprite_anim_2);
        sprite_anim_2?.Node.Get<TweenAlpha>()?.Replay();
    }

    void OnSprite2Finished() => sprite_anim_2!.Node.On = false;

    /// <summary>
    /// The casts drop fractions, so 12.9 counts as 12. Without a counter the text stays as it is,
    /// but the label still grows and moves.
    /// </summary>
    static void Count(Label? value, float from, float to)
    {
        if (value?.Node.Get<TweenCounter>() is { } counter)
        {
            counter.from = (int)from;
            counter.to = (int)to;
            counter.PlayForward();
        }
        value?.Node.Get<TweenScale>()?.PlayForward();
        value?.Node.Get<TweenPosition>()?.PlayForward();
    }

    static void Appear(Tween? part)
    {
        part?.Node.On = true;
        part?.Replay();
    }

    /// <summary>Restarts an effect that is already playing.</summary>
    static void Appear(Node? effect)
    {
        effect?.On = false;
        effect?.On = true;
    }

    /// <summary>Puts an effect into its holder, which stays hidden until it is needed.</summary>
    static bool Load(string effect, Node holder)
    {
        // On failure the holder is left untouched, and the result tells LoadVFX not to shift it.
        if (Content.Make(effect, holder) is not { } made)
            return false;

        made.Position = Vector3.Zero;
        made.Scale = Vector3.One;
        made.Rotation = Quaternion.Identity;
        holder.On = false;
        return true;
    }
}
