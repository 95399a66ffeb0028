namespace Brelvo.Game.Services;

/// <summary>Hands a rating on to a store that brings its own way of taking one. Nobody listens in this build.</summary>
public static class ReviewMergeHandler
{
    public static readonly GameEvent OnRuStoreReviewInitialize = new(), OnRuStoreOpenReview = new();
    /// <summary>Calls one of the two when it knows whether a rating can be given now.</summary>
    public static readonly GameEvent<Action, Action> OnRuStoreRequestReviewFlow = new();

    public static void RustoreReviewInitialize() => OnRuStoreReviewInitialize.Raise();
    public static void RequestReviewFlow(Action success, Action failure) => OnRuStoreRequestReviewFlow.Raise(success, failure);
    public static void OpenReview() => OnRuStoreOpenReview.Raise();
}
