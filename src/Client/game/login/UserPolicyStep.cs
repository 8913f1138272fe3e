using Zel.Network;

namespace Zel;

/// <summary>
/// Lets a club that has not yet agreed to the terms of use do so while its session starts. The start sets the state; the sign-in
/// scene looks at it every frame.
/// </summary>
internal sealed class UserPolicyStep(Login_UserPolicyWindow window)
{
    public enum STATE
    {
        NULL,
        OPEN_USER_POLICY_WINDOW,
        EXECUTE_USER_POLICY_WINDOW,
        AGREEMENT_USER_POLICY,
        SEND_AGREEMENT_FLAG,
        GAME_START,
        END,
    }

    public static STATE g_nState { get; set; }

    public void Update()
    {
        switch (g_nState)
        {
            case STATE.OPEN_USER_POLICY_WINDOW:
                g_nState = STATE.EXECUTE_USER_POLICY_WINDOW;
                window.OpendWindow(_ => g_nState = STATE.AGREEMENT_USER_POLICY);
                break;
            case STATE.AGREEMENT_USER_POLICY:
                g_nState = STATE.SEND_AGREEMENT_FLAG;
                NetManager.getInstance().connect(new()
                {
                    strApiName = "save_use_agreement",
                    // Without a pair nothing would be sent.
                    pList = [new("dummy", "dummy")],
                    // Should it fail, the player is asked again next time.
                    callback = (_, _) => g_nState = STATE.GAME_START,
                });
                break;
            case STATE.GAME_START:
                g_nState = STATE.END;
                GameStateManager.gameStartFromUserPolicy();
                break;
        }
    }
}
