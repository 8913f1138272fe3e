using Zel.Engine;
using Zel.Network;

namespace Zel;

/// <summary>
/// Sends the requests of one screen, one at a time. The screen says what success means and which refusals it has words for; the
/// guard is free again on every road, and calls nobody whose screen is gone.
/// </summary>
public sealed class RequestGuard(Component screen)
{
    private SystemDialog? question;
    private bool isUnderWay, isLossTold;

    /// <summary>A question waits for the player, or a request for the server.</summary>
    public bool IsBusy => isUnderWay || question is { IsAlive: true };

    /// <summary>Hears that club, squad, stacks and matches were fetched anew, so that what the screen shows may be out of date.</summary>
    public Action? Refreshed { get; set; }

    /// <summary>Asks the server for something that changes nothing there. False when the guard is busy.</summary>
    /// <inheritdoc cref="Send"/>
    public bool Fetch<T>(
        Func<Message.Callback, T> make, Action<T> done, Refusals? refusals = null, Action<T>? failed = null, Predicate<T>? handle = null)
        where T : Message
    {
        if (IsBusy) return false;
        Dispatch(Prepare(make, new(IsWrite: false, done, refusals, failed, handle)));
        return true;
    }

    /// <summary>Asks the server to change something. False when the guard is busy.</summary>
    /// <param name="make">Makes the request around the callback that it is given.</param>
    /// <param name="done">Takes a success. The guard is free by then, so the next request may follow.</param>
    /// <param name="refusals">Told in a warning; every other failure gets the standard dialogs.</param>
    /// <param name="question">Nothing is sent unless the player says yes to this text.</param>
    /// <param name="failed">Called when the player has closed the dialog of a failure.</param>
    /// <param name="handle">Sees a failure first; true when it has dealt with it, and nothing else shall follow.</param>
    /// <param name="isDangerous">The question is about something that can't be undone: Enter does not say yes.</param>
    public bool Send<T>(
        Func<Message.Callback, T> make, Action<T> done, Refusals? refusals = null, string? question = null, Action<T>? failed = null,
        Predicate<T>? handle = null, bool isDangerous = false)
        where T : Message
    {
        if (IsBusy) return false;
        if (question is null) Write();
        else Ask(question, isDangerous, Write);
        return true;

        void Write()
        {
            // Made first: it carries what the player saw, not what a fetch puts in its place.
            var message = Prepare(make, new(IsWrite: true, done, refusals, failed, handle));
            if (GameStateManager.IsClubInDoubt) DispatchAfterRefresh(message);
            else Dispatch(message);
        }
    }

    /// <summary>Fetches the club at once if a change went without an answer, so that the player sees what became of it.</summary>
    public void ClearDoubt(Action? fresh = null)
    {
        if (IsBusy || !GameStateManager.IsClubInDoubt) return;
        isUnderWay = true;
        GameStateManager.RefreshClub(isFresh =>
        {
            isUnderWay = false;
            if (!isFresh || !screen.IsAlive) return;
            Refreshed?.Invoke();
            fresh?.Invoke();
        });
    }

    private void Ask(string text, bool isDangerous, Action yes)
    {
        question = DialogManager.Instance.CallDefaultYesNoDialog(text, (_, result) =>
        {
            question = null;
            if (result == (int)SystemDialog.Result.Yes && screen.IsAlive) yes();
        });
        if (isDangerous) question.SetDangerous();
    }

    private T Prepare<T>(Func<Message.Callback, T> make, Errand<T> errand) where T : Message
    {
        var session = NetworkManager.Instance.SessionId;
        var message = make(reply =>
        {
            isUnderWay = false;
            return session != NetworkManager.Instance.SessionId || Take((T)reply, errand);
        });
        var own = message.OnErrorDialog;
        message.OnErrorDialog = (_, error, status) =>
        {
            if (screen.IsAlive) errand.Failed?.Invoke(message);
            return own?.Invoke(message, error, status) ?? false;
        };
        return message;
    }

    private void Dispatch(Message message)
    {
        (isUnderWay, isLossTold) = (true, false);
        if (!message.Send()) isUnderWay = false;
    }

    private void DispatchAfterRefresh(Message message)
    {
        isUnderWay = true;
        GameStateManager.RefreshClub(
            isFresh =>
            {
                isUnderWay = false;
                if (!isFresh || !screen.IsAlive) return;
                Dispatch(message);
                Refreshed?.Invoke();
            },
            // The write that never left has failed with the fetch.
            (_, error, status) => message.OnErrorDialog!(message, error, status));
    }

    /// <summary>
    /// Nothing else leaves before the server has said what became of a change. If the line stays away, the player tries again, or goes to
    /// the title: the next sign-in fetches the club as it is, and a request of this session that comes late is refused.
    /// </summary>
    private void FindOut(Message unanswered)
    {
        isUnderWay = true;
        if (!unanswered.IsAsking) unanswered.AskForAnswer();
        else
        {
            isLossTold = true;
            NetworkManager.Host.ShowError(
                TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT_OR_LEAVE"), unanswered.AskForAnswer, GameStateManager.GotoLogin);
        }
    }

    /// <summary>False leaves the reply to the standard dialogs.</summary>
    private bool Take<T>(T reply, Errand<T> errand) where T : Message
    {
        if (errand.IsWrite && reply.IsUnanswered && screen.IsAlive)
        {
            FindOut(reply);
            return true;
        }
        if (isLossTold && reply.StatusCode == StatusCode.NEVER_ARRIVED)
        {
            reply.CallCallbackErrorDialog();
            return true;
        }
        // The server may have done what nobody here has booked.
        if (errand.IsWrite && (reply.IsSuccess ? !screen.IsAlive : !reply.IsRefused)) GameStateManager.IsClubInDoubt = true;
        if (!screen.IsAlive) return reply.IsSuccess || reply.ErrorType == ErrorType.Etc;
        if (reply.IsSuccess) errand.Done(reply);
        else if (errand.Handle?.Invoke(reply) != true)
        {
            if (!reply.IsRefused || errand.Refusals?.TextOf(reply.StatusCode) is not { } text) return false;
            Tell(text, () =>
            {
                if (screen.IsAlive) errand.Failed?.Invoke(reply);
            });
        }
        return true;
    }

    /// <summary>A screen that is a dialog itself has taken the place of the warning.</summary>
    private static void Tell(string text, Action closed)
    {
        if (DialogManager.Instance.IsExistAppliDialo) NetworkManager.Host.ShowError(text, closed);
        else DialogManager.Instance.CallDefaultFailureDialog(text, (_, _) => closed());
    }

    private sealed record Errand<T>(bool IsWrite, Action<T> Done, Refusals? Refusals, Action<T>? Failed, Predicate<T>? Handle);
}
