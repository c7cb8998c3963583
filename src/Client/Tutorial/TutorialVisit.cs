namespace Zendria.Client.Tutorial;

/// <summary>A part of a tour. One visit of the screen tells one: nobody likes to read for long.</summary>
/// <param name="FirstStep">Its number in the tour's list.</param>
/// <param name="Needs">What it speaks of, if that isn't always on the screen: the part waits until it is.</param>
public sealed record TutorialVisit(int FirstStep, Component? Needs);
