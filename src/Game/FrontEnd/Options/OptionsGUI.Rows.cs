namespace Game;

public sealed partial class OptionsGUI
{
    /// <summary>A card of rows, with a hand that points at one.</summary>
    public sealed class Page : Component
    {
        public Button[] buttons = [];
        public MenuPointer pointer = null!;
        public LocalizationHelper? advice;

        /// <summary>What is offered shares the room between these heights.</summary>
        public float top, bottom;

        public int selection { get; set; }

        public Button Chosen => buttons[selection];

        public void Show(bool isShown)
        {
            SceneObject.Active = isShown;
            if (!isShown)
                return;
            var offered = Array.FindAll(buttons, static button => button.SceneObject.Active);
            var between = MathF.Min(MostBetween, (top - bottom) / (offered.Length - 1));
            for (var i = 0; i < offered.Length; i++)
                offered[i].Place((top + bottom + between * (offered.Length - 1)) / 2 - between * i);
            selection = buttons.IndexOf(offered[0]);
            Point(atOnce: true);
        }

        public void Step(int down)
        {
            selection = MenuPointer.Next(buttons, selection, down);
            Point(atOnce: false);
        }

        private void Point(bool atOnce)
        {
            pointer.PointAt([.. buttons.Select(static button => button.label)], selection, atOnce);
            advice?.ApplyTranslation(Localization.Find($"{Chosen.Name}Advice"));
            foreach (var button in buttons)
                button.marks?.Active = button == Chosen;
        }
    }

    /// <summary>One row: a door to another page, a word between two arrows, or a knob in a slot.</summary>
    public sealed class Button : Component
    {
        private const int Notches = 10;
        private const float NotchWidth = 26, KnobSpeed = 30;

        // In single precision a kept notch may come back a hair too low.
        private const float Epsilon = 0.001f;

        public Text label = null!;
        public Transform? value;
        public Text? text;
        public Transform? knob;

        /// <summary>The arrows of the chosen row.</summary>
        public SceneObject? marks;

        private Action<int>? apply;

        public Action? accept { get; set; }

        public string[] options { get; private set; } = [];

        public int selection { get; private set; }

        public bool wrap => knob is null;

        public void Offer(string[] options, int selection, Action<int> apply)
        {
            (this.options, this.apply) = (options, apply);
            updateSelection(selection);
        }

        public void Slide(float now, float min, float max, Action<float> apply)
        {
            var notch = (int)((now - min) / (max - min) * Notches + Epsilon);
            Offer(new string[Notches + 1], notch, i => apply((max - min) * i / Notches + min));
            MoveKnob(1);
        }

        public void updateSelection(int index)
        {
            selection = Math.Clamp(index, 0, options.Length - 1);
            text?.Value = options[selection];
        }

        /// <summary>To the next value, or the one before; whether it has any.</summary>
        public bool Turn(int step)
        {
            if (apply is null)
                return false;
            var before = selection;
            updateSelection(wrap ? (selection + step + options.Length) % options.Length : selection + step);
            apply(selection);

            // A knob at its end doesn't click.
            if (wrap || selection != before)
                MenuSelectSound();
            return true;
        }

        public void Place(float y)
        {
            label.Transform.SetLocalPosition(y: y);
            value?.SetLocalPosition(y: y);
        }

        protected override void EachFrame() => MoveKnob(KnobSpeed * Clock.Delta);

        private void MoveKnob(float share) =>
            knob?.SetLocalPosition(x: float.Lerp(knob.LocalPosition.X, (selection - Notches / 2) * NotchWidth, share));
    }
}
