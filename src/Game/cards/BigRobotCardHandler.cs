using System.Numerics;

namespace Clankdown.Game;

/// <summary>The large card of a robot, on its workbench and after a fight. It can show a rise in level and in rank; its screen says when.</summary>
public sealed class BigRobotCardHandler : Component
{
    const string Pictures = "RobotCardsBig/", NoPicture = Pictures + "ronin";
    const float BlastDelay = 1.2f;

    /// <summary>The owned robot that the card shows; null on other cards.</summary>
    public PlayerRobotCardInfo? m_PlayerRobotCardInfo;

    public Sprite? cardImg, card_frame, promotion_icon;
    public Label? card_title, damage_value, health_value, promotion_value, level;
    public Slider? energy_bar;
    public Node? anim_arrow;

    /// <summary>The banner, and the text that grows on it.</summary>
    public TweenScale? levelUp, levelUpTextTween;

    /// <summary>Two flashes, one after the other.</summary>
    public TweenScale? sprite_anim_1, sprite_anim_2;

    public Node? LevelUp_anim, vfx_holder, stats_bg;

    /// <summary>Not every template has this group.</summary>
    public Node? rank_up_animation;

    public Sprite? rank_up_icon_anim;
    public Label? rank_up_value_anim;
    public Node? rankup_vfx_holder;

    public void SetCard(RobotFace face)
    {
        m_PlayerRobotCardInfo = face.Owned;
        string picture = Pictures + face.Robot;
        cardImg?.Name = Sprite.Exists(picture) ? picture : NoPicture;
        card_frame?.Name = $"{face.Grade}";
        card_title?.Term = $"{face.Robot}_name";
        ShowStats(face.Strength.Armor, face.Strength.Power);
        level?.Node.On = face.Level != null;
        level?.Text = $"{face.Level}";
        promotion_icon?.Name = $"{Pictures}pramote_icon_{face.Grade}_big";
        promotion_icon?.Node.On = face.Promotions != null;
        SetPromoteValue(face.Promotions ?? 0);
        anim_arrow?.On = face.Owned is { ExtraCards: > 0 };
        energy_bar?.Node.On = face.Owned != null;
        energy_bar?.Value = face.Owned?.Energy.LevelFilled ?? 0;
    }

    public void SetPromoteValue(int value) => promotion_value?.Text = $"{value}";

    void ShowStats(float armor, float power)
    {
        damage_value?.Text = RobotCardHandler.DamageText(MathF.Floor(power));
        health_value?.Text = RobotCardHandler.HealthText(MathF.Floor(armor));
    }

    protected override void OnCreate()
    {
        cardImg = Node.Part<Sprite>("card");
        card_frame = Node.Part<Sprite>("card_frame");
        promotion_icon = Node.Part<Sprite>("promotion_icon");
        card_title = Node.Part<Label>("card_title");
        damage_value = Node.Part<Label>("damage_value");
        health_value = Node.Part<Label>("health_value");
        promotion_value = Node.Part<Label>("promotion_value");
        level = Node.Part<Label>("level");
        energy_bar = Node.Part<Slider>("energy_bar");
        anim_arrow = promotion_icon?.Node.Search("anim_arrow");
        FindLevelUp();
        FindRankUp();
    }


    // the animation of a level-up: a banner, sparks, and numbers that count up

    /// <summary>Prepares the sparks of a level-up.</summary>
    public void LoadVFX()
    {
        if (vfx_holder != null)
            Load("screens/parts/levelup_vfx", vfx_holder);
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
        stats_bg?.On = false;
        sprite_anim_1?.Finished += OnSprite1Finished;
        sprite_anim_2?.Finished += OnSprite2Finished;
        HideLevelUp();
    }

    void HideLevelUp()
    {
        foreach (Node? part in (ReadOnlySpan<Node?>)[levelUp?.Node, levelUpTextTween?.Node, LevelUp_anim, vfx_holder, sprite_anim_1?.Node, sprite_anim_2?.Node])
            part?.On = false;
    }

    void OnSprite1Finished()
    {
        sprite_anim_1!.Node.On = false;
        Appear(sprite_anim_2);
        sprite_anim_2?.Node.Get<TweenAlpha>()?.Replay();
    }

    void OnSprite2Finished() => sprite_anim_2!.Node.On = false;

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
    static void Load(string effect, Node holder)
    {
        if (Content.Make(effect, holder) is not { } made)
            return;

        made.Position = Vector3.Zero;
        made.Scale = Vector3.One;
        made.Rotation = Quaternion.Identity;
        holder.On = false;
    }


    // the animation of a promotion: the badge drops into place with its new number

    public void LoadRankUpVFX()
    {
        if (rankup_vfx_holder != null && m_PlayerRobotCardInfo != null)
            Load($"screens/parts/rankup_vfx_{m_PlayerRobotCardInfo.RobotCardType}", rankup_vfx_holder);
    }

    public void PlayRankUpVFX()
    {
        Appear(rankup_vfx_holder);
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        After(BlastDelay, PlayBlast);
    }

    public void PlayBlast() => MenuSounds.Play(eSoundName.X5_sfx_collect_button);

    public void PlayRankUpAnim()
    {
        if (rank_up_animation == null)
            return;

        rank_up_animation.On = true;
        promotion_value?.Node.On = false;
        rank_up_icon_anim?.Name = promotion_icon?.Name ?? "";
        rank_up_value_anim?.Text = $"{(int?)m_PlayerRobotCardInfo?.RobotRank}";
    }

    public void OnRankUpAnimFinished()
    {
        if (rank_up_animation == null)
            return;

        rank_up_animation.On = false;
        promotion_value?.Node.On = true;
        SetPromoteValue((int?)m_PlayerRobotCardInfo?.RobotRank ?? 0);
        PlayRankUpVFX();
    }

    void FindRankUp()
    {
        rank_up_animation = promotion_icon?.Node.Search("rank_up_animation");
        rank_up_icon_anim = rank_up_animation.Part<Sprite>("rank_up_icon_anim");
        rank_up_value_anim = rank_up_animation.Part<Label>("rank_up_value_anim");
        rank_up_icon_anim?.Node.Get<TweenScale>()?.Finished += OnRankUpAnimFinished;
        rankup_vfx_holder = Node.Search("rankup_vfx_holder");
        rank_up_animation?.On = false;
        rankup_vfx_holder?.On = false;
    }
}
