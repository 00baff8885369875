namespace Clankdown.Rules;

/// <summary>A quick-time event inside a combo: slow motion, one swipe, and one more blow.</summary>
sealed class ComboEvent(AnimationController robot)
{
    int _missed;

    /// <summary>The speed of both robots while it waits.</summary>
    public float Speed;

    /// <summary>Starts the event of a queued input.</summary>
    public void Begin(string key)
    {
        if (key != QTEStructure.NoEvent)
            Prepare(key, -1, -1);
    }

    /// <summary>Starts the event that a clip asks for: a single swipe within these seconds.</summary>
    public void Begin(string key, float seconds, float speed)
    {
        if (key == QTEStructure.NoEvent)
            return;

        float patience = ThisFight.ComboPatience(_missed);
        Speed = speed / patience;
        Prepare(ThisFight.ComboArrow ?? key, seconds * patience, 1, Show, Hide);
    }

    public void Show(string key)
    {
        robot.Fight.View.AskFor(key, eQTEType.DAMAGE_QTE);
        robot.CurrentAnimSpeed = robot.Rival.CurrentAnimSpeed = Speed;
    }

    public void Hide(string key)
    {
        robot.Fight.View.StopAsking();
        bool isFollowed = robot.Fight.QuickTime.Result;
        robot.Fight.Reporter.CountArrow(isFollowed);
        _missed += isFollowed ? 0 : 1;
        robot.CurrentAnimSpeed = robot.DefaultAnimSpeed;
        robot.Rival.CurrentAnimSpeed = robot.Rival.DefaultAnimSpeed;
    }

    /// <summary>The right swipe: strikes the blow that it earns.</summary>
    public void Strike(eCharacterState blow)
    {
        FightLessons.Begin(blow);
        robot.Fight.View.Praise(blow);
        robot.SetState(blow, AnimationController.Blend);
        robot.Fight.Input.Close(robot.Row.animOverFrameTime - (robot.animState?.Time ?? 0));
    }

    void Prepare(string key, float lifeTime, int inputs, Action<string>? begins = null, Action<string>? ends = null)
    {
        QTEventManager events = robot.Fight.QuickTime;
        if (events.RequestQTE(key) is not { } definition)
            return;

        events.m_animController = robot;
        events.Init(robot.animState?.Clip.Length ?? 0, lifeTime, inputs, begins, ends);
        robot.Fight.Input.Clear();       // presses during the event are no part of the next combo
        if (definition.IsDepleting)
            events.InitProgressDepletion(true, definition.m_depletionRate);
    }
}
