namespace Clankdown.Tests;

/// <summary>How a server can fail.</summary>
public enum ServerFailure { Refuses, Hangs, HangsUp, CutsTheReply, SendsRubbish, SendsAnError, AnswersNonsense }
