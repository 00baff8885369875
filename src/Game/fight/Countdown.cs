using System.Numerics;

namespace Clankdown.Game;

/// <summary>"3", "2", "1" and "FIGHT" before each fight. Each jumps out, and stays for a moment.</summary>
public sealed class Countdown : Component
{
    const float FrameSeconds = 0.045f, Pause = 0.2f;

    static readonly float[] scaleFactorPerFrame = [1, 1.2f, 1.6f, 2, 2.4f, 2.1f, 2.2f, 2.2f, 2.2f, 2.2f, 2.2f, 2.2f, 2.2f, 2.2f];
    static readonly string[] numbersText = ["3", "2", "1", "FIGHT"];        // the numbers are drawings in content/drawings/signs.txt
    static readonly eSoundName[] Calls = [eSoundName.X5_sfx_countdown_3,
        eSoundName.X5_sfx_countdown_2, eSoundName.X5_sfx_countdown_1, eSoundName.X5_sfx_countdown_0];

    /// <summary>Called once, behind "FIGHT".</summary>
    public Action? delegateActionAfterFadeOut;

    public void play() => Run(Count());

    IEnumerable<Wait> Count()
    {
        for (int i = 0; i < numbersText.Length; i++)
        {
            bool isNumber = i < numbersText.Length - 1;
            Node shown = Content.MakePart(isNumber ? "screens/parts/countdown/countdown_no" : "screens/parts/countdown/countdown_fight", Node);
            if (isNumber)
                shown.Find<Sprite>("countdown_txt").Name = numbersText[i];
            MenuSounds.Play(Calls[i]);
            foreach (float size in scaleFactorPerFrame)
            {
                shown.Scale = new Vector3(size, size, 1);
                yield return Wait.Seconds(FrameSeconds);
            }
            if (isNumber)
                yield return Wait.Seconds(Pause);
            shown.Destroy();
        }
        delegateActionAfterFadeOut?.Invoke();
    }
}
