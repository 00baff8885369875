namespace Clankdown.Engine;

public sealed class Routine
{
    internal IEnumerator<Wait>? Steps;
    public bool Done => Steps == null;
    public void Stop() { Steps?.Dispose(); Steps = null; }
}
