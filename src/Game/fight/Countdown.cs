using System.Numerics;

namespace Clankdown.Game;

/// <summary>"3", "2", "1" and "FIGHT" before each fight.</summary>
public sealed class Countdown : Component
{
    const float CountdownTime = 0.02f;
    const float Pause = 0.2f;

    static readonly float[] scaleFactorPerFrame = [1, 1.2f, 1.6f, 2, 2.4f, 2.1f, 2.2f, 2.2f, 2.2f, 2.2f, 2.2f, 2.2f, 2.2f, 2.2f];
    static readonly string[] numbersText = ["3", "2", "1", "FIGHT"];        // the numbers are drawings in content/drawings/signs.txt
    static readonly eSoundName[] Calls = [eSoundName.X5_sfx_countdown_3,
        eSoundName.X5_sfx_countdown_2, eSoundName.X5_sfx_countdown_1, eSoundName.X5_sfx_countdown_0];

    /// <summary>Called once, behind "FIGHT".</summary>
    public Action? delegateActionAfterFadeOut;

    Node? number;
    float currentTime;
    int numberCount;
    int currentFrame;
    bool pauseUpdate;

    public void play()
    {
        numberCount = 0;
        currentFrame = 0;
        currentTime = CountdownTime;
        Show();
    }

    protected override void OnStep()
    {
        if (delegateActionAfterFadeOut == null || pauseUpdate)
            return;

        if (currentTime > 0)
        {
            currentTime -= Clock.Game.Step;
            return;
        }

        currentTime = CountdownTime;
        currentFrame++;
        if (currentFrame < scaleFactorPerFrame.Length)
        {
            Grow();
            return;
        }
        numberCount++;
        if (numberCount < numbersText.Length)
            Run(ShowNext());
        else
            Finish();
    }

    IEnumerable<Wait> ShowNext()
    {
        (pauseUpdate, currentFrame) = (true, 0);
        yield return Wait.Seconds(Pause);
        Hide();
        Show();
        pauseUpdate = false;
    }

    void Finish()
    {
        (numberCount, currentFrame) = (0, 0);
        Hide();
        Action? after = delegateActionAfterFadeOut;
        delegateActionAfterFadeOut = null;
        after?.Invoke();
    }

    void Show()
    {
        string text = numbersText[numberCount];
        bool isNumber = numberCount < numbersText.Length - 1;
        number = Content.Make(isNumber ? "countdown/countdown_no" : "countdown/countdown_fight", Node);
        if (isNumber && number?.Search("countdown_txt")?.Get<Sprite>() is { } sprite)
            sprite.Name = text;
        MenuSounds.Play(Calls[numberCount]);
        Grow();
    }

    void Grow() => number?.Scale = new Vector3(scaleFactorPerFrame[currentFrame], scaleFactorPerFrame[currentFrame], 1);

    void Hide()
    {
        number?.Destroy();
        number = null;
    }
}
