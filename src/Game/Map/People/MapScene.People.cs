namespace Game;

public abstract partial class MapScene
{
    // Around the whole figure, so that whoever touches its back is heard.
    private const float TalkReach = 1.1f, TalkHeight = 0.2f;

    /// <summary>A place of the page, as the running map has it.</summary>
    protected static Vector2 Spot(float x, float y) => new Vector2(x, -y) * Map.Unit;

    /// <summary>Somebody to talk to, who needs open ground below as an entrance does. The voice has the drawing's name.</summary>
    /// <param name="traits">What else they do: a <see cref="MapNPC"/>, as a rule.</param>
    protected SceneObject Person(Dialogues dialogue, string drawing, AnimatorScript script, float x, float y, params Component[] traits) =>
        Person(new MapDialogueInteraction { dialogueInteraction = dialogue }, drawing, script, x, y, traits);

    protected SceneObject Person(
        MapDialogueInteraction talk, string drawing, AnimatorScript script, float x, float y, params Component[] traits)
    {
        var person = Speaker(talk.dialogueInteraction, drawing, script, x, y, traits);
        person.Add(Talk(talk, x));
        return person;
    }

    /// <summary>One who has lines in a dialogue that is begun at somebody else.</summary>
    protected SceneObject Speaker(Dialogues dialogue, string drawing, AnimatorScript script, float x, float y, params Component[] traits)
    {
        var speaker = At(x, y, Figure(Art(drawing), script, x + y));
        speaker.Add(new MapVoice { dialogue = dialogue, speaker = speaker.Name });
        speaker.Add(new MapNPCRandomTrigger());
        foreach (var trait in traits)
            speaker.Add(trait);
        return speaker;
    }

    /// <summary>The bubble reaches towards the fold, where there is always room.</summary>
    protected static MapDialogueInteraction Talk(MapDialogueInteraction talk, float x)
    {
        (talk.interactionPoint, talk.interactionDistance) = (new(0, TalkHeight), TalkReach);
        (talk.speechBubblePosition, talk.tailOnTheLeft) = (new(0, 1.4f), x < 0);
        return talk;
    }
}
